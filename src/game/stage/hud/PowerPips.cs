/*
 * Draws a row of slots, each with a lit mark as its child. Show switches the marks and
 * ShowReachable the slots under them, so a mark is seen only if its slot is on too. The two don't
 * depend on each other's order, but the slots follow the limit only when ShowReachable is called
 * again.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>One small mark for each power level that the ship can reach; those it has are lit.</summary>
public sealed class PowerPips : Widget
{
    const int Most = 10;
    const float Pitch = 0.32f;

    readonly SceneObject[] pips = new SceneObject[Most], lit = new SceneObject[Most];
    SceneObject lvUpFx = null!;

    public int Level { get; private set; }

    /// <summary>Where the next level will light up.</summary>
    public Vector3 Next => pips[Math.Clamp(Level, 0, Most - 1)].Position;

    public void Show(int level)
    {
        Level = level;
        for (var i = 0; i < Most; i++)
            lit[i].SetActive(i < level);
    }

    public void ShowReachable()
    {
        for (var i = 0; i < Most; i++)
            pips[i].SetActive(i < Player_Get_Datas.GetMaxPowerUpPoints());
    }

    /// <summary>Flashes at the newest level.</summary>
    public void Flash()
    {
        // Level 3 is the pip at index 2. The clamp keeps level 0 on the first pip and levels above
        // 10 on the last. The place comes from the stored level, so Show has to come first.
        lvUpFx.Position = pips[Math.Clamp(Level - 1, 0, Most - 1)].Position;
        // Switching off first restarts the flash even if the last one is still on.
        lvUpFx.SetActive(false);
        lvUpFx.SetActive(true);
    }

    protected override void Layout()
    {
        Object.Icon(-0.44f, 0, "menu/power", 0.38f);
        for (var i = 0; i < Most; i++)
        {
            pips[i] = Object.Picture(i * Pitch, 0, "ui/pip-off").Object;
            lit[i] = pips[i].Picture(0, 0, "ui/pip").Object;
            lit[i].SetActive(false);
        }
        lvUpFx = Object.Flash(
            new EffectLayer("star", 10) { From = new Vector2(1.6f), To = new Vector2(0.5f), Color = Palette.Gold },
            new EffectLayer("ring", 18) { From = new Vector2(0.1f), To = new Vector2(0.7f), Color = Palette.Gold });
    }
}
