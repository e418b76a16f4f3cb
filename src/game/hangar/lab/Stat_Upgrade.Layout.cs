/*
 * Builds the parts of a stat row and reshapes it when it is chosen. Layout creates everything once
 * with empty texts; SetInfo and the methods it calls fill them in. Dress is called by Show and
 * Hide, and its widening makes up for the slide by OutX, so the two must change together.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

public sealed partial class Stat_Upgrade
{
    const float Width = 4.1f, Height = 1.55f, Left = -1.8f, Right = 1.88f, PointPitch = 0.29f, FootY = -0.43f;
    const float ButtonX = 2.06f, ButtonWidth = 1.78f;

    [Plays("Show"), Plays("Hide")] Animator buttonUpgradeAnim = null!;
    SceneObject parentPlaces = null!, parentPoints = null!, priceParent = null!;
    Label textName = null!, textLevel = null!, textPrice = null!, textVip = null!, textCount = null!, textBuy = null!;
    Sprite tabRenderer = null!, priceBarRenderer = null!, iconRenderer = null!;
    Button upgrade = null!;
    /// <summary>
    /// ShowButtonUpgrade compares with it so that the animation is triggered only on a change;
    /// OnDisable clears it.
    /// </summary>
    bool isButtonShown;

    /// <summary>The button that buys a point.</summary>
    public SceneObject btnUpgrade { get; private set; } = null!;

    public SceneObject UpgradeButton => upgrade.Object;

    protected override void Layout()
    {
        tabRenderer = Object.Sliced(0, 0, Width, Height, "ui/inset");
        // The lambda reads onClickBtnShow when the row is pressed, so the owner may set it after
        // Layout, but before the first tap.
        Object.Pressable(Width, Height, () => onClickBtnShow(this)).ratioScale = 0.96f;
        textName = Object.Text(Left, 0.42f, "", TextStyles.Heading, 3.7f, 2.9f, Align.Left);
        textLevel = Object.Number(Left, FootY, "", 3.2f, align: Align.Left);
        textCount = Object.SoftBody(Left + 2.8f, FootY, "", 2.9f, 1.9f, Align.Right);
        iconRenderer = Object.Picture(1.53f, 0.28f, "", 0.72f);
        parentPlaces = Object.Group(0, 0, "Places");
        parentPoints = Object.Group(0, 0, "Points");
        for (var i = 0; i < LabRules.PointsPerLevel; i++)
        {
            var x = Left + (i + 0.45f) * PointPitch;
            parentPlaces.Picture(x, 0.02f, "ui/pip-off", 0.3f);
            // Only lit pips go into parentPoints, from left to right, because SetPoints takes
            // child i as point i and the child count as the number of pips.
            parentPoints.Picture(x, 0.02f, "ui/pip", 0.3f).Object.Animate();
        }
        // The tag hangs so far below its group that it stands at the foot of the row when it is shown.
        priceParent = Object.Group(0, PriceShownY, "Price");
        // Shown, the group stands at -0.8 and the bar 0.37 above it, which gives FootY, -0.43.
        // Hidden, at -0.3, the bar ends at 0.07.
        priceBarRenderer = priceParent.Sliced(0, FootY - PriceShownY, 1.6f, 0.46f, "ui/bar");
        textPrice = priceBarRenderer.Object.Text(0, 0.01f, "", TextStyles.Number, 3.2f, 2.6f);
        textVip = Object.Text(Left, FootY, "", TextStyles.Missing, 3.4f, 3.6f, Align.Left);

        btnUpgrade = Object.Group(ButtonX, 0, "Upgrade");
        var place = btnUpgrade.Group(0, 0, "Button");
        buttonUpgradeAnim = place.Animate(hidden: true);
        upgrade = place.Button(0, 0, ButtonWidth, 1.3f, Look.Gold, "", () => onClickBtnUpgrade(this));
        textBuy = upgrade.Object.Text(0, 0.27f, "", TextStyles.ButtonGold, 3, ButtonWidth - 0.2f);
        // The button's label becomes the lower line, for price or lab level, while textBuy above
        // it says what is bought.
        upgrade.label = upgrade.Object.Text(0, -0.17f, "", TextStyles.ButtonGold, 3.8f, ButtonWidth - 0.2f);
    }

    /// <summary>The chosen row reaches back to where it stood, and holds its button there.</summary>
    void Dress(bool chosen)
    {
        // With OutX at -1 the panel grows from 4.1 to 5.1 and its centre moves by 0.5: the left
        // edge stays at -2.05 and the right one reaches 3.05, past the button's end at 2.95. A
        // closed row has no button and keeps its width.
        var more = chosen && IsOpen ? -OutX : 0;
        tabRenderer.Art = Assets.Get<Art>(chosen ? "ui/panel" : "ui/inset");
        (tabRenderer.Size, tabRenderer.LocalPosition) = (new Vector2(Width + more, Height), new Vector3(more / 2, 0, 0));
        // The icon would lie under the button, which begins at 1.17, so the count of points is
        // shown in its stead.
        iconRenderer.SetActive(more == 0);
        textCount.SetActive(more > 0);
    }
}
