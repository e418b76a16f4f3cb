/*
 * Feeds Art.Decode short runs of bytes and expects the pixel size from the usable ones, and null
 * with one logged warning from the others.
 */
namespace Quorvane.Tests;

[Collection("Host")]
public class ArtTests
{
    const string Png = "89504E470D0A1A0A0000000D49484452", Jpeg = "FFD8FFE00004FFFFFFC00011080078";

    [Theory]
    [InlineData(Png + "000000C800000078", 200, 120)]
    [InlineData(Jpeg + "00C80301", 200, 120)]
    [InlineData(Png + "7FFFFFFF00000078", 0, 0)]
    [InlineData(Png, 0, 0)]
    [InlineData("FFD8FFE00000FFE00000FFE0000000", 0, 0)]
    [InlineData("3C68746D6C3E", 0, 0)]
    [InlineData("", 0, 0)]
    public void Only_images_of_a_usable_size_become_art(string bytes, int width, int height)
    {
        _ = new Host(new HostOptions());
        var art = Art.Decode(Convert.FromHexString(bytes));
        // A null result is compared as zero by zero, so the refused rows carry 0, 0.
        Assert.Equal(new Vector2(width, height), art?.Pixels ?? Vector2.Zero);
        Assert.Equal(art == null ? 1 : 0, Log.WarningCount);
    }
}
