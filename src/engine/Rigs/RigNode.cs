/*
 * Carries one node's values from RigFile.ReadNode to Rigs.Build.
 */
namespace Quorvane.Engine;

sealed record RigNode(string Name, string? Parent, Vector3 Place, float Angle, Vector2 Scale, bool On, string? Art, int Order, float Glow, Color Color);
