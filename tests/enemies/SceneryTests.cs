/*
 * Flies over every region of each world and watches the landmark layers as their pieces are laid
 * again and again. For each region it builds a map, speeds it up, and compares the pieces before
 * and after every frame. A piece is known by its sprite together with its local position: the
 * layer moves and the piece keeps its place in it, so a new pair means that the sprite was laid
 * anew. TerrainFileOf supplies the expected regions, and the small helpers read pieces, visibility
 * and overlap.
 */
using System.Linq;
using Quorvane.Enemies;

namespace Quorvane.Tests.Enemies;

public class SceneryTests
{
    const float Seen = 12;

    public static TheoryData<int> Worlds => [.. Enumerable.Range(0, 10)];

    [Theory]
    [MemberData(nameof(Worlds))]
    public void Landmarks_keep_coming_and_never_lie_on_each_other_or_change_in_view(int world)
    {
        foreach (var region in TerrainFileOf(world).Regions)
        {
            var field = new Battlefield();
            var map = TerrainBuilder.Build(world, region.From, 0).Get<MapController>()!;
            (map.listWaves, map.multipleSpeed) = ([], 30);
            field.Frame();
            var layers = Children(map.Object).Where(layer => layer.Get<Landmarks>() != null).ToArray();
            // Holds what the first frame laid, so that only later layings are tested and counted
            // in met.
            var laid = new HashSet<(Sprite, Vector3)>(layers.SelectMany(Pieces).Select(piece => (piece, piece.LocalPosition)));
            var met = new HashSet<Art>();
            for (var frame = 0; frame < 400; frame++)
            {
                var before = layers.SelectMany(Pieces).Where(InView).Select(piece => (piece, piece.LocalPosition)).ToArray();
                field.Frame();
                Assert.All(before, was => Assert.Equal(was.LocalPosition, was.piece.LocalPosition));
                foreach (var layer in layers)
                    foreach (var piece in Pieces(layer).Where(piece => laid.Add((piece, piece.LocalPosition))))
                    {
                        met.Add(piece.Art!);
                        Assert.False(InView(piece));
                        Assert.DoesNotContain(Pieces(layer), other => other != piece && Overlap(piece.Bounds, other.Bounds));
                    }
            }
            // Each different picture of the region must have been laid at least once during the
            // flight.
            Assert.Equal(region.Layers.SelectMany(layer => layer.Pieces).Distinct().Count(), met.Count);
        }
    }

    static TerrainFile TerrainFileOf(int world)
    {
        // Makes a host with the game's setup before the terrain is read.
        _ = new Battlefield();
        return TerrainFile.Read(world)!;
    }

    static IEnumerable<SceneObject> Children(SceneObject parent) => Enumerable.Range(0, parent.ChildCount).Select(parent.Child);

    static IEnumerable<Sprite> Pieces(SceneObject layer) => Children(layer).Select(piece => piece.Get<Sprite>()!).Where(piece => piece.Art != null);

    /// <summary>
    /// Only the height matters, as the scenery moves down; a piece partly inside already counts as
    /// seen.
    /// </summary>
    static bool InView(Sprite piece) => piece.Bounds.Min.Y < Seen && piece.Bounds.Max.Y > -Seen;

    /// <summary>
    /// The shared area must exceed 0.01 both ways, so pieces that merely touch are accepted.
    /// </summary>
    static bool Overlap(Rect a, Rect b) => Vector2.Min(a.Max, b.Max) - Vector2.Max(a.Min, b.Min) is { X: > 0.01f, Y: > 0.01f };
}
