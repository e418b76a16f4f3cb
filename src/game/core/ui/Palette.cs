/*
 * Keeps the shared colours, parsed once when the class is first used. TextStyles builds its styles
 * from the named ones, and IconCell picks from Ranks by index, so the order there decides which
 * rank gets which colour.
 */
namespace Quorvane.Core;

/// <summary>The colours of the interface.</summary>
public static class Palette
{
    public static readonly Color
        Text = Color.Hex("EAF3FF"), Soft = Color.Hex("B9CCE8"), Heading = Color.Hex("9BE9FF"), Caption = Color.Hex("7FB4E6"),
        Disabled = Color.Hex("7F93B5"), Gold = Color.Hex("FFD86A"), Warning = Color.Hex("FF5A4A"), OnGold = Color.Hex("3A1A02"),
        Good = Color.Hex("5FE84A"), Cyan = Color.Hex("5CE3FF"), Locked = Color.Hex("5A6A8A"), Night = Color.Hex("050A18"), Veil = Color.Hex("02050CB3");

    /// <summary>C, B, A, S and SS.</summary>
    public static readonly Color[] Ranks = [Color.Hex("CAC6FF"), Color.Hex("68F33D"), Color.Hex("17D1FF"), Color.Hex("D69027"), Color.Hex("CB6CFF")];
}
