using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Straight shots from the middle of the ship, side by side in a fan or all on one line, and three heavy ones as main cannon.</summary>
public abstract class StraightWeapon : CannonWeapon
{
    const float LeastInterval = 0.08f, MostSpeed = 50, MainCannonSpread = 10;

    protected void Setup(int normal, int powerUp, int mainCannon, float interval, float speed, float mainCannonSpeed, int rateIndex)
    {
        (idBltNormal, idBltPowerUp) = (normal, powerUp);
        idMainCannonBlt = idMainCannonBltAuto = idCannon = mainCannon;
        shotRate = MathF.Max(LeastInterval, interval * (1 - addRateByDevice));
        btlSpeed = MathF.Min(MostSpeed, speed * (1 + addSpeedByDevice));
        speedMainCannonBlt = mainCannonSpeed;
        timeRateMainCannon = Player_Get_Datas.GetMainCannonRate(rateIndex);
    }

    /// <summary>A fan of shots; without a spread they fly as one.</summary>
    protected void Fan(int idBlt, int count, float spread)
    {
        for (var i = 0; i < count; i++)
            Launched(LaunchWing(idBlt, Vector2.Zero, (i - (count - 1) / 2f) * spread, btlSpeed * (isSuper ? 2 : 1), throughShield), i, count);
    }

    /// <summary>A shot of a fan is on its way.</summary>
    protected virtual void Launched(SceneObject? shot, int index, int count) { }

    /// <summary>What the heavy shots are given as their target.</summary>
    protected virtual SceneObject? MainCannonTarget => null;

    protected override void MainCannonShoot()
    {
        for (var i = -1; i <= 1; i++)
            LaunchMain(Vector2.Zero, i * MainCannonSpread, MainCannonTarget);
    }
}
