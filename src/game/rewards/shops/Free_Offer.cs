using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>A large panel with something free on it, which comes back after a while.</summary>
public sealed class Free_Offer : Widget
{
    public const float Width = 10.1f, Height = 7.4f;

    public Label textHeader = null!;
    public Action? onTake;

    /// <summary>Holds what is offered.</summary>
    public SceneObject goods = null!;

    SceneObject taken = null!, dot = null!;
    Label textWait = null!;
    Button btnTake = null!;
    Sprite rays = null!;

    /// <param name="wait">What the panel says until the next time; nothing when the offer is ready.</param>
    public void Show(string wait)
    {
        var isReady = wait == "";
        textWait.Text = wait;
        goods.Fade = isReady ? 1 : 0.45f;
        rays.SetActive(isReady);
        btnTake.SetActive(isReady);
        dot.SetActive(isReady);
        taken.SetActive(!isReady);
    }

    protected override void Layout()
    {
        Object.Panel(0, 0, Width, Height);
        textHeader = Object.Heading(0, Height / 2 - 0.7f, "", 5.4f, Width - 1, Align.Centre);
        rays = Object.Picture(0, 0.55f, "ui/rays", 6);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.3f), 1);
        rays.Add<Rotate>().speedRotate = 6;
        goods = Object.Group(0, 0.55f, "Goods");
        btnTake = Object.Button(0, -2.55f, 5, 1.3f, Look.Green, "txt_free", () => onTake?.Invoke(), size: 6);
        dot = Object.Dot(2.4f, -1.98f);
        taken = Object.Inset(0, -2.55f, 7, 1.1f);
        taken.Icon(-3, 0, "menu/clock", 0.7f);
        textWait = taken.Text(0.3f, 0, "", TextStyles.Body, 4.2f, 5.8f);
    }
}
