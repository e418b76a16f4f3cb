namespace Quorvane.AssetBuilder.Art;

/// <summary>Width of the borders that keep their size when a picture is stretched.</summary>
readonly record struct SliceBorders(float Left, float Top, float Right, float Bottom);
