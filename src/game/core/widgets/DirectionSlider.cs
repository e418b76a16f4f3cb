/*
 * Names two directions; horizontal comes first and is the default.
 */
namespace Quorvane.Core;

public enum DirectionSlider { horizontal, vertical }
