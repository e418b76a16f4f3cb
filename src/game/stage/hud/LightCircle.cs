namespace Quorvane.Stage;

/// <summary>Darkens the battle but for a circle round the ship.</summary>
sealed class LightCircle : Component
{
    const float Near = 2, Far = 3;

    /// <summary>Ships whose light reaches farther.</summary>
    static readonly int[] listFarId = [10001, 10003, 10005];

    public void Fit(int ship) => Scale = new Vector2(Array.IndexOf(listFarId, ship) >= 0 ? Far : Near);

    public override void OnLate() => Position = GP_Datas.Instance.player.Position with { Z = Position.Z };
}
