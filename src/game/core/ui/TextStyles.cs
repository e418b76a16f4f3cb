/*
 * Builds the shared text styles once, with colours from Palette. Related styles are copies of a
 * base with a few values changed, and the coloured button styles come from OnButton. Button pairs
 * the five button styles with plate art and applies one when its look changes.
 */
namespace Quorvane.Core;

/// <summary>How the letters of the game look. A screen names a style and sets only the size.</summary>
public static class TextStyles
{
    /// <summary>
    /// Initialisers run from top to bottom, so Number must stay above Coins, Missing, BattleNumber
    /// and OnBar, and Body above SoftBody; otherwise they would copy a base that isn't set yet.
    /// </summary>
    public static readonly TextStyle
        Title = new()
        {
            Weight = "Black", Width = 0.86f, Capitals = true, LowerColor = Color.Hex("8FD8FF"),
            GlowColor = Color.Hex("1F7BFF8C"), GlowSize = 0.22f, Outline = 0.03f, OutlineColor = Color.Hex("0B2A5E"),
        },
        Heading = new() { Weight = "Black", Width = 0.86f, Capitals = true, Color = Palette.Heading },
        Number = new() { Weight = "Black", Width = 0.86f },
        Coins = Number with { Color = Palette.Gold },
        Missing = Number with { Color = Palette.Warning },
        BattleNumber = Number with { Outline = 0.06f, OutlineColor = Palette.Night },
        OnBar = Number with { Outline = 0.022f, OutlineColor = Palette.Night, GlowColor = Palette.Night, GlowSize = 0.14f },
        Body = new() { Weight = "Medium", Width = 0.94f, Color = Palette.Text },
        SoftBody = Body with { Color = Palette.Soft },
        Caption = new() { Weight = "Medium", Width = 0.86f, Capitals = true, Spacing = 0.07f, Color = Palette.Caption },
        ButtonGold = new() { Weight = "Black", Width = 0.86f, Capitals = true, Color = Palette.OnGold },
        ButtonBlue = OnButton("0B3C7E"),
        ButtonGreen = OnButton("14581A"),
        ButtonRed = OnButton("6E0A1E"),
        ButtonGrey = OnButton("1B2740") with { Color = Palette.Soft };

    /// <summary>
    /// Sets no letter colour, so TextStyle's own default holds unless the caller changes it, as
    /// ButtonGrey does.
    /// </summary>
    static TextStyle OnButton(string outline) =>
        new() { Weight = "Black", Width = 0.86f, Capitals = true, Outline = 0.045f, OutlineColor = Color.Hex(outline) };
}
