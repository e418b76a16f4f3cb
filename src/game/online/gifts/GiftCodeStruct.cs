namespace Quorvane.Online;

/// <summary>A gift code as the database holds it. A player sees only itself among the receivers, and as the limit the places that are left.</summary>
public sealed class GiftCodeStruct
{
    public string idCode { get; set => field = value ?? ""; } = "";

    /// <summary>What it grants: "BonusGems:50;BonusGold:1000".</summary>
    public string action { get; set => field = value ?? ""; } = "";
    public int max { get; set; }

    /// <summary>The id of each receiver, under itself.</summary>
    public Dictionary<string, string> listReceived { get; set => field = value ?? []; } = [];
}
