using Quorvane.Core;

namespace Quorvane.Hangar;

public sealed partial class Stat_Upgrade
{
    const float Width = 4.1f, Height = 1.5f, PointPitch = 0.36f, ButtonX = 2.62f;

    [Plays("Show"), Plays("Hide")] Animator buttonUpgradeAnim = null!;
    SceneObject parentPoints = null!;
    Label textName = null!, textLevel = null!, textPrice = null!, textVip = null!;
    Sprite tabRenderer = null!, priceBarRenderer = null!, iconRenderer = null!;
    Button upgrade = null!;
    bool isButtonShown;

    /// <summary>The button that buys a point.</summary>
    public SceneObject btnUpgrade { get; private set; } = null!;
    public SceneObject UpgradeButton => upgrade.Object;

    protected override void Layout()
    {
        tabRenderer = Object.Sliced(0, 0, Width, Height, "ui/inset");
        Object.Pressable(Width, Height, () => onClickBtnShow(this)).ratioScale = 0.96f;
        textName = Object.Text(-1.68f, 0.38f, "", TextStyles.Heading, 3.8f, 2.7f, Align.Left);
        textLevel = Object.Number(1.68f, 0.38f, "", 4.2f, align: Align.Right);
        iconRenderer = Object.Picture(1.5f, 0, "", 0.8f);

        var dark = Object.Group(0, 0, "Places");
        parentPoints = Object.Group(0, 0, "Points");
        for (var i = 0; i < LabRules.PointsPerLevel; i++)
        {
            var x = (i - (LabRules.PointsPerLevel - 1) / 2f) * PointPitch;
            dark.Picture(x, 0, "ui/pip-off", 0.34f);
            parentPoints.Picture(x, 0, "ui/pip", 0.34f).Object.Animate();
        }
        priceBarRenderer = Object.Sliced(0, -0.4f, 1.6f, 0.44f, "ui/bar");
        textPrice = priceBarRenderer.Object.Text(0, 0.01f, "", TextStyles.Number, 3.4f, 2.6f);
        textVip = Object.Text(0, -0.42f, "", TextStyles.Missing, 3.4f, 3.6f);

        btnUpgrade = Object.Group(ButtonX, 0, "Upgrade");
        var place = btnUpgrade.Group(0, 0, "Button");
        buttonUpgradeAnim = place.Animate(hidden: true);
        upgrade = place.Button(0, 0, 1.05f, 1.3f, Look.Gold, "", () => onClickBtnUpgrade(this), "menu/plus");
    }
}
