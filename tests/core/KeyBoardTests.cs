/*
 * Checks that KeyBoard hands over the typed text once on confirming and nothing on cancelling,
 * whether by button or key, and that a key held afterwards reaches the game again.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class KeyBoardTests
{
    [Theory]
    [InlineData("Nova 7", "50 tap 1.95 1.5")]
    [InlineData("Nova 7", "50 key Enter")]
    [InlineData(null, "50 tap -1.95 1.5")]
    [InlineData(null, "50 key Escape")]
    public void The_text_comes_once_and_the_game_has_its_keys_back(string? expected, string end)
    {
        var said = new List<string>();
        var host = Scene.Begin(() => { }, "30 type 7", end, "120 hold Q");
        host.Run(10);
        KeyBoard.Open("txt_yourname", "Nova ", said.Add);
        host.Run(140);
        Assert.Equal(expected == null ? [] : [expected], said);
        Assert.True(Input.Held(Key.Q));
    }
}
