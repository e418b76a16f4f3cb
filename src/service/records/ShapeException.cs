namespace Quorvane.Service;

/// <summary>What was sent is not the record that belongs at its path.</summary>
sealed class ShapeException : Exception;
