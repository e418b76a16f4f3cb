/*
 * Draws one entry of the ranking, both in the list and as the player's own row below it. Layout
 * makes a background for each medal and a plain one, and Setup then shows the one that fits the
 * rank. Layout has to run first, since Setup writes to the parts it makes.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Online;

/// <summary>One row of the tournament's ranking.</summary>
public sealed class PlayerSurvivalItem : Widget
{
    /// <summary>
    /// Height is 1.36, which leaves a gap of 0.14 between rows that stand one Pitch apart.
    /// </summary>
    public const float Pitch = 1.5f, Width = 10.1f, Height = Pitch - 0.14f;
    /// <summary>
    /// Lies outside the ranks, which start at 1; BoardSurvival compares with it to tell whether the
    /// player is on the loaded list.
    /// </summary>
    public const int NoRank = -1;

    const int LongestName = 11;

    /// <summary>Gold, silver and bronze.</summary>
    internal static readonly Color[] Metals = [Palette.Gold, Color.Hex("D2E2F6"), Color.Hex("FF9A55")];

    /// <summary>
    /// bgs has one more than there are medals: its last element is the plain background.
    /// </summary>
    readonly SceneObject[] bgRanks = new SceneObject[Metals.Length], bgs = new SceneObject[Metals.Length + 1];
    Label rankText = null!, playerNameText = null!, scoreText = null!, goldText = null!;
    Sprite iconAirScraft = null!;
    SceneObject frameMine = null!;

    /// <summary>The picture of a ship; none for an id that this game doesn't have.</summary>
    public static string? IconOf(int ship) => Data_Players.Ships.FirstOrDefault(info => info.id == ship)?.Sprite;

    public void Setup(SurvivalPlayerData entry, string? icon, int rank)
    {
        var hasMedal = rank >= 1 && rank <= Metals.Length;
        // Rank 7 reads "07", and a player who isn't on the list gets "X".
        rankText.Text = rank == NoRank ? "X" : $"{rank:00}";
        rankText.Style = hasMedal ? TextStyles.ButtonGold : TextStyles.Number with { Color = Palette.Soft };
        playerNameText.Text = ForeignText.Safe(entry.playerName, LongestName, "..");
        scoreText.Text = $"Killed: {entry.countKilled}";
        goldText.Text = $"Gold: {entry.goldCollected}";
        iconAirScraft.Show(icon);
        for (var i = 0; i < Metals.Length; i++)
        {
            // Each part is switched on or off at every call, so a row set up again keeps no medal
            // from its former rank.
            bgRanks[i].SetActive(rank == i + 1);
            bgs[i].SetActive(rank == i + 1);
        }
        bgs[^1].SetActive(!hasMedal);
        // Compares ids, not names, which two players may share.
        frameMine.SetActive(entry.id == Survival.idMine);
    }

    protected override void Layout()
    {
        bgs[^1] = Object.Inset(0, 0, Width, Height);
        for (var i = 0; i < Metals.Length; i++)
        {
            bgs[i] = Object.Panel(0, 0, Width, Height);
            var light = bgs[i].Picture(-2.4f, 0, "ui/spot");
            (light.Size, light.Color, light.Glow) = (new Vector2(5.2f, Height), Metals[i].WithAlpha(0.4f), 1);
            bgRanks[i] = Object.Icon(-4.2f, -0.02f, $"medals/{i + 1}", 1.2f).Object;
        }
        frameMine = Object.Sliced(0, 0, Width + 0.16f, Height + 0.16f, "ui/field").Object;
        rankText = Object.Number(-4.2f, 0.04f, "", 4.2f);
        iconAirScraft = Object.Picture(-2.85f, 0, "", 1.1f);
        playerNameText = Object.Body(-2, 0, "", 4.2f, 3.9f);
        scoreText = Object.Number(4.7f, 0.24f, "", 4.4f, 2.9f, Align.Right);
        goldText = Object.Coins(4.7f, -0.3f, "", 3.2f, 2.9f, Align.Right);
    }
}
