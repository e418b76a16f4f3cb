/*
 * Tags a value with its kind, saved by number: keep the order.
 */
namespace Quorvane.Engine;

enum StoredKind : byte { Int, Float, Text }

readonly record struct StoredValue(StoredKind Kind, int Int, float Float, string? Text);
