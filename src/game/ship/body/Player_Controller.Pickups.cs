using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Ship;

// What the ship gets from what it picks up. The interface completes some of it when its icon has arrived.
public sealed partial class Player_Controller
{
    const int BombBlast = 91004, FirstDroid = 100;

    static readonly Vector3 droidStart = new(0, -14, 0);

    /// <summary>A pooled picture swells, glides to a place, settles and goes.</summary>
    public static IEnumerable<Wait> MoveItem(int _id, Vector3 _posStart, Vector3 _posEnd, Action? _callback)
    {
        const float large = 1.4f, growth = 4, glide = 10;
        if (Effects.Show(_id, _posStart) is { } item)
        {
            for (; item.Scale.X < large; item.Scale = new Vector2(Maths.MoveTowards(item.Scale.X, large, growth * Time.Delta)))
                yield return Wait.Frame;
            for (; !Maths.Same(item.Position, _posEnd); item.Position = Maths.Lerp(item.Position, _posEnd, glide * Time.Delta))
                yield return Wait.Frame;
            for (; item.Scale.X > 1; item.Scale = new Vector2(Maths.MoveTowards(item.Scale.X, 1, growth * Time.Delta)))
                yield return Wait.Frame;
            PoolingManager.PoolObject(item);
        }
        _callback?.Invoke();
    }

    /// <summary>The deeper the stage the more a coin is worth, and the less the more coins the run already has.</summary>
    static int ValueOf(float step, float least, int few, int some, int many)
    {
        var tier = MathF.Min((GP_Setup.stageIndex + 10) / 10, 3);
        var share = GP_Datas.coinCount switch { >= 6500 => many, >= 4000 => some, >= 2800 => few, _ => 1 };
        return (int)(tier * step * 8 / share + least);
    }

    void OnCollectCoin1(SceneObject coin) => AddCoins(ValueOf(1.5f, 2.5f, 10, 20, 30));
    void OnCollectCoin2(SceneObject coin) => AddCoins(ValueOf(3, 12, 15, 30, 60));

    void AddCoins(int count)
    {
        GP_Datas.coinCount += count;
        this.PostEvent(EventID.AddCoin);
    }

    void OnCollectCoin3(SceneObject coin) => OnCollectCoin2(coin);

    void OnLevelUp(SceneObject item)
    {
        this.PostEvent(EventID.OnGetItemLvUp, item.Position);
        if (Board_Items.GetStatPoints(1, 2) >= 1)
            OnSuperPowerUp(item);
    }

    void OnSuperPowerUp(SceneObject item)
    {
        // During a change the ship that comes is the one that fires.
        if (playerIngameScript.currentPlayer is not { } weapon)
            return;
        weapon.SuperPowerUp();
        this.PostEvent(EventID.OnPlayerSupperUp, new Vec3AndFloat(weapon.Position, playerIngameScript.timeSuperPowerUp));
    }

    void OnCollectOverdrive(SceneObject item) => this.PostEvent(EventID.OnGetItemOverdrive, item.Position);
    void OnGainHp(SceneObject item) => this.PostEvent(EventID.OnGetItemHp, item.Position);

    void OnCallDroid(int index)
    {
        var id = FirstDroid + index;
        var droid = PoolingManager.GetObject(id, droidStart);
        var time = Droid_Data_Balance.GetDroidTimeOut(id);
        if (index == 3 && Board_Items.GetStatPoints(103, 3) >= 1)
            playerAbilityScript.ActiveShieldDroid103(time);
        if (index == 1)
        {
            playerAbilityScript.ActiveShieldDroid101(time);
            this.PostEvent(EventID.OnCallDroid1, new Vec3AndFloat(ShipPosition, time));
        }
        droid?.SetActive(true);
    }

    void OnCollectStar(SceneObject item)
    {
        GP_Datas.luckyStar = true;
        this.PostEvent(EventID.OnGetLuckyStar, new Vec3AndFloat(ShipPosition, 0));
    }

    void OnCollectDroneCards(SceneObject item)
    {
        GP_Datas.countDroneCard++;
        this.PostEvent(EventID.OnGetDroneCard, new Vec3AndFloat(ShipPosition, 0));
    }

    void OnCollectBombImediate(SceneObject item) => Effects.Show(BombBlast, item.Position);
    void OnHitEnemy(float damage) => playerHealthScript.TakeContact(damage, OnDie);

    Vector3 ShipPosition => player?.Position ?? Position;
}
