/*
 * Looks up a sound for each name in AllClipName except None and lists those that are missing or no
 * longer than 0.02 seconds; a missing one has a null length, which compares as false.
 */
using System.Linq;
using Quorvane.Core;
using Scene = Quorvane.Tests.Core.Scene;

namespace Quorvane.Tests.AssetBuilder;

[Collection("Host")]
public sealed class ClipTests
{
    [Fact]
    public void Every_clip_the_game_names_can_be_heard()
    {
        Scene.Begin(() => { });
        var silent = Enum.GetNames<AllClipName>().Where(name => name != nameof(AllClipName.None) && !(Assets.Find<Sound>("Audio/" + name)?.Length > 0.02f));
        Assert.Empty(silent);
    }
}
