/*
 * Polls the distance between ship and crate and turns it into three states: idle, filling
 * (isSupplying) and a short grace (isBreak). OnEnable starts the routine that calls Check; Check
 * changes the flags, and OnLate draws the light from them, so at most one of the two flags may be
 * set. Once the ring is full the loop ends, and rotateScript calls Collect, which hands the object
 * back to the pool. A pooled object is used again, so OnEnable has to clear what the last use
 * left.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>Opens a supply for the ship that stays near it: a light joins the two, a ring fills, and the crate bursts.</summary>
public sealed class Supply_Controller : Component
{
    const int Burst = 90041;
    const float Step = 0.02f, TetherWidth = 0.16f, Rounding = 0.001f;

    /// <summary>The reach, the time to open, and how long the ship may be away without losing it; in units and seconds.</summary>
    public float radius = 4.5f, timeGetSupply = 2, timeBreak = 0.5f;

    public BeamLine lineRenderer = null!;
    public Sprite circleLoader = null!;
    [Plays("Touch"), Plays("PreBreak"), Plays("Break"), Plays("Done")] public Animator anim = null!;
    public Rotate rotateScript = null!;

    SceneObject? player;
    float supplyTime, breakTime;
    bool isSupplying, isBreak, isSuccess;

    public override void OnEnable()
    {
        (player, isSupplying, isBreak, isSuccess) = (null, false, false, false);
        Fill(0);
        StartRoutine(CheckSupply());
    }

    public override void OnLate()
    {
        // Either flag is set only after Check has found a player, hence the player! here.
        if (isSupplying || isBreak)
            lineRenderer.Show(player!.Position with { Z = Position.Z }, Position, TetherWidth, true);
        else
            lineRenderer.Hide();
    }

    IEnumerable<Wait> CheckSupply()
    {
        // Check runs after each wait, so isSuccess is tested right after it and a finished supply
        // isn't checked again.
        for (; !isSuccess; Check())
            yield return Wait.Seconds(Step);
    }

    void Check()
    {
        if (!Exists(player))
        {
            player = GP_Datas.Instance.player;
            return;
        }
        var isNear = Vector2.Distance(player!.Position.XY(), Position.XY()) <= radius;
        if (isSupplying && isNear)
        {
            // Time is counted in checks, not read from the clock: 2 s at 0.02 s a step takes 100
            // of them. Adding floats may end just below 2, and Rounding lets the hundredth check
            // count all the same.
            Fill(supplyTime + Step);
            if (supplyTime < timeGetSupply - Rounding)
                return;
            isSuccess = true;
            anim.Trigger("Done");
            rotateScript.SetToAngle(0, Collect);
        }
        else if (isSupplying)
        {
            (isSupplying, isBreak, breakTime) = (false, true, Time.Now + timeBreak);
            anim.Trigger("PreBreak");
        }
        else if (isNear)
        {
            // Who comes back in time goes on where he was.
            if (!isBreak)
                anim.Trigger("Touch");
            (isSupplying, isBreak) = (true, false);
        }
        else if (isBreak && Time.Reached(breakTime))
        {
            // supplyTime is kept until here: a ship that leaves at 1.2 s goes on from 1.2 s within
            // timeBreak, and from 0 later.
            isBreak = false;
            anim.Trigger("Break");
            Fill(0);
        }
    }

    void Fill(float time)
    {
        supplyTime = time;
        circleLoader.Fill = Math.Min(1, time / timeGetSupply);
    }

    void Collect()
    {
        var burst = PoolingManager.GetObject(Burst, rotateScript.Object);
        // Without a burst the rest still happens: the sound, the return to the pool and both
        // events.
        if (burst != null)
        {
            burst.Scale = new Vector2(Scale.X * rotateScript.Scale.X);
            burst.SetActive(true);
        }
        AudioManager.PlayOneShot(AllClipName.Sfx_CollectPower);
        PoolingManager.PoolObject(Object);
        this.PostEvent(EventID.OnPoolEnemy, Object);
        this.PostEvent(EventID.GetSupply);
    }
}
