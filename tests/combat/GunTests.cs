/*
 * Checks when guns fire, what starts and stops them, and that every preset threatens the ship. Gun
 * returns an inactive gun with one rhythm and barrels that point down; a test hooks its events and
 * only then switches it on, so that not even a shot in the first frame is missed. Auto guns then
 * fire by themselves, while Sync guns wait for StartSyncAttack or for another gun's bullet to end.
 */
using Quorvane.Combat;
using Quorvane.Data;

namespace Quorvane.Tests.Combat;

[Collection("Host")]
public class GunTests
{
    /// <summary>
    /// The start delay is 0, so the first shot of an Auto gun falls at time 0 of the tests.
    /// </summary>
    static Gun_Attack Gun(GunData rhythm, GunType type, int barrels = 1, float y = 5)
    {
        var root = new SceneObject("gun") { Position = new Vector3(0, y, 0) };
        root.SetActive(false);
        var gun = root.Add<Gun_Attack>();
        gun.parentBarrels = new SceneObject("barrels", root);
        for (var i = 0; i < barrels; i++)
            new SceneObject("barrel", gun.parentBarrels) { LocalAngle = 180 };
        (gun.gunType, gun.timeStart, gun.allGunDatas) = (type, 0, [rhythm]);
        (gun.bltId, gun.bltSpeed, gun.bltDamage, gun.targetLayer) = (81001, 6, 400, Layer.Player);
        return gun;
    }

    // Shot times of one round: five shots, a reload, five shots, and the pause before the next round.
    [Fact]
    public void A_magazine_gun_keeps_its_rhythm()
    {
        var range = new ShootingRange();
        var gun = Gun(new GunData(timeShot: 0.1f, timeReload: 1, timeRounds: 3, countMags: 2, countShots: 5), GunType.Auto);
        List<float> shots = [];
        var rounds = 0;
        var start = Time.Now;
        // Rounding to tenths hides the frame length of 1/60 s, which would otherwise shift the
        // times.
        gun.shotEvent += () => shots.Add(MathF.Round(Time.Now - start, 1));
        gun.roundEndedEvent += () => rounds++;
        gun.SetActive(true);
        range.Run(4.9f);
        // The fifth shot at 0.4 plus a reload of 1 gives 1.4; the tenth at 1.8 plus a pause of 3
        // gives 4.8. The run of 4.9 s just includes that first shot of the next round.
        Assert.Equal([0, 0.1f, 0.2f, 0.3f, 0.4f, 1.4f, 1.5f, 1.6f, 1.7f, 1.8f, 4.8f], shots);
        Assert.Equal(1, rounds);
        range.ExpectNoErrors();
    }

    [Fact]
    public void A_round_gun_fires_one_round_for_each_call_and_a_reused_one_waits_again()
    {
        var range = new ShootingRange();
        var gun = Gun(new GunData(timeReload: 0.1f, timeRounds: 0.1f, countMags: 2), GunType.Sync, barrels: 3);
        var shots = 0;
        gun.shotEvent += () => shots++;
        gun.SetActive(true);
        range.Run(0.5f);
        Assert.Equal(0, shots);
        gun.StartSyncAttack(false);
        range.Run(1);
        // Two magazines of one shot from three barrels make 6, and the rest of the second brings
        // no more.
        Assert.Equal(6, shots);
        gun.StartSyncAttack(true);
        range.Run(0.5f);
        // The gun is switched off after a call with true. Once on again it must wait for a new
        // call, just as it did at first.
        gun.SetActive(false);
        shots = 0;
        gun.SetActive(true);
        range.Run(0.5f);
        Assert.Equal(0, shots);
    }

    [Fact]
    public void A_stopped_gun_is_silent_until_it_is_resumed()
    {
        var range = new ShootingRange();
        var gun = Gun(new GunData(timeReload: 9), GunType.Auto);
        var shots = 0;
        gun.shotEvent += () => shots++;
        gun.SetActive(true);
        // The stop comes before the first frame, so not even the opening shot may fall. The reload
        // of 9 s keeps the count at 1 after the resume.
        gun.StopAutoAttack();
        range.Run(0.5f);
        Assert.Equal(0, shots);
        gun.ResumeAutoAttack();
        range.Run(0.5f);
        Assert.Equal(1, shots);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 6)]
    public void The_end_of_a_bullet_starts_the_second_gun_and_after_the_change_bursts_instead(bool changed, int bullets)
    {
        var range = new ShootingRange();
        var (first, second) = (Gun(new GunData(timeReload: 9), GunType.Auto), Gun(new GunData(timeReload: 0.1f, countMags: 1), GunType.Sync));
        // The first bullet is gone after 0.2 s and the next would come only after 9 s. What is
        // left in the box at 0.6 s is therefore the answer to its end: one bullet of the second
        // gun, or six fragments.
        first.bltLifetime = 0.2f;
        var burst = first.Add<MB6_GunBurst>();
        (burst.gunEvent, burst.gunAction, burst.numberFragment, burst.bltSpeed) = (first, second, 6, 2);
        if (changed)
            burst.OnChangeGun();
        first.SetActive(true);
        second.SetActive(true);
        range.Run(0.6f);
        Assert.Equal(bullets, Physics.AllInBox(Vector2.Zero, new Vector2(12, 20), 0, Layer.Bullet, []));
    }

    [Theory]
    [InlineData(-3, 1)]
    [InlineData(-3.1f, 0)]
    public void Guns_are_silent_near_the_bottom(float y, int shots)
    {
        // The limit itself still counts as high enough: at -3 the gun fires, at -3.1 it doesn't.
        var range = new ShootingRange();
        var gun = Gun(new GunData(timeReload: 9), GunType.Auto, y: y);
        var count = 0;
        gun.shotEvent += () => count++;
        gun.SetActive(true);
        range.Run(0.2f);
        Assert.Equal(shots, count);
    }

    [Fact]
    public void Every_preset_hurts_the_ship_or_flies_at_it()
    {
        foreach (var name in GunPresets.Names)
        {
            var range = new ShootingRange();
            // The radius of 4.5 makes the ship a wide target, so that spread shots and those that
            // miss the middle count too.
            var ship = Dummy.Put(0, -2, Layer.Player, Tag.Player, 4.5f);
            var gun = new SceneObject(name) { Position = new Vector3(0, 5, 0) };
            gun.SetActive(false);
            GunPresets.Mount(name, gun);
            gun.SetActive(true);
            range.Run(8);
            Assert.True(ship.taken > 0, name);
            range.ExpectNoErrors();
        }
    }

    [Fact]
    public void A_sweeping_volley_gun_goes_back_and_forth()
    {
        var range = new ShootingRange();
        var root = new SceneObject("gun");
        root.SetActive(false);
        var gun = root.Add<Machine_Gun_Attack>();
        gun.parentBarrels = new SceneObject("barrels", root);
        for (var i = 0; i < 5; i++)
            new SceneObject("barrel", gun.parentBarrels) { LocalPosition = new Vector3(i, 0, 0) };
        (gun.isAttack, gun.typeDelay, gun.delayShoot, gun.isReverse) = (true, Machine_Gun_Attack.TypeDelay.Timer, 0, true);
        (gun.bRate, gun.shotRate, gun.idBlt, gun.bulletLifetime) = (0.1f, 0.1f, 81001, 0);
        List<int> barrels = [];
        gun.eventBulletDestroyed = (_, place) => barrels.Add((int)MathF.Round(place.X));
        gun.SetActive(true);
        range.host.RunUntil(() => barrels.Count == 10, 120);
        // The sweep turns without firing an end barrel twice: 4 is followed by 3, and 0 by 1. Ten
        // shots are enough to see both turns.
        Assert.Equal([0, 1, 2, 3, 4, 3, 2, 1, 0, 1], barrels);
    }
}
