using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>What the ship touches: pick-ups, speed gates, and enemies that ram it. What that means is up to its callbacks.</summary>
public sealed class Player_Physics : RammedShip
{
    const float CoinSoundTime = 0.15f;

    /// <summary>Where words about pick-ups rise: before the display of the battle, behind every board.</summary>
    const float BehindBoards = 2;
    const float WordAside = 2, WordEdge = 5.2f, LowestWord = -8, HighestWord = 6.4f, WordPitch = 0.5f, WordTime = 0.5f;
    const int WordLines = 3;

    public Action<SceneObject>? onCollectCoin1, onCollectCoin2, onCollectCoin3, onCollectOverdrive, onLevelUp, onSuperPow, onGainHp;
    public Action<int>? onCallDroid;
    public Action<SceneObject>? onCollectDroneCards, onCollectStar, onCollectBombImediate;
    public Action<float>? onHitEnemy;

    /// <summary>Starts a speed boost; the stage sets it.</summary>
    public Action? onSpeedBoost;

    /// <summary>Whether ramming hurts the ship and ends the enemy.</summary>
    public bool activeHitEnemey = true;

    /// <summary>Inside the zone of a talent: enemies pass through.</summary>
    public bool invisible;

    float timeToPlaySoundCoins, boostEnds;
    float lastWord = float.MinValue, firstWordY;
    int wordLine;

    /// <summary>Whether a speed boost carries the ship.</summary>
    public bool IsBoosted => !Time.Reached(boostEnds);

    public override void OnStart()
    {
        this.RegisterListener(EventID.CollectItems, OnCollectItem);
        this.RegisterListener(EventID.OnSpeedBoost, OnSpeedBoost);
    }

    public override void OnTriggerBegin(Collider other)
    {
        var touched = other.Object;
        if (touched.Tag == Tag.SpeedBoost)
            onSpeedBoost?.Invoke();
        if (touched.Tag == Tag.Item)
        {
            ItemCollected(touched);
            PoolingManager.PoolObject(touched);
            return;
        }
        // Bosses don't mind being touched, and don't hurt by it.
        if (activeHitEnemey && !invisible && touched.Tag == Tag.Enemy)
            Ram(touched, onHitEnemy);
    }

    void OnCollectItem(object? item)
    {
        if (item is SceneObject { Tag: Tag.Item } found)
            ItemCollected(found);
    }

    void OnSpeedBoost(object? seconds) => boostEnds = Time.Now + (seconds is float time ? time : 0);

    void ItemCollected(SceneObject item)
    {
        switch (item.Get<IPooling>()?.GetID())
        {
            case 70001: Coin(onCollectCoin1, item); break;
            case 70002: Coin(onCollectCoin2, item); break;
            case 70011: Coin(onCollectCoin3, item); break;
            case 70003: Collect(onCollectOverdrive, item, AllClipName.Sfx_CollectOverdrive, "txt_item_addoverdrive"); break;
            case 70004: Collect(onLevelUp, item, AllClipName.Sfx_CollectPower, "txt_item_powerup", 0.6f); break;
            case 70005: Collect(onSuperPow, item, AllClipName.Sfx_CollectSupperPower, "txt_item_superpower"); break;
            case 70006: Collect(onGainHp, item, AllClipName.Sfx_CollectHp, "txt_item_gainhp"); break;
            case 70008: Collect(onCollectDroneCards, item, AllClipName.Sfx_CollectDroid, "txt_item_dronecard"); break;
            case 70009: Collect(onCollectStar, item, AllClipName.Sfx_CollectDroid, "txt_item_star"); break;
            case 70010: Collect(onCollectBombImediate, item, AllClipName.Sfx_CollectBomb, null); break;
            case >= 71001 and <= 71003 and var id:
                onCallDroid?.Invoke(id - 71000);
                Collect(null, item, AllClipName.Sfx_CollectDroid, "txt_item_getdroid");
                break;
        }
    }

    void Coin(Action<SceneObject>? collected, SceneObject coin)
    {
        collected?.Invoke(coin);
        if (timeToPlaySoundCoins >= Time.Now)
            return;
        AudioManager.PlayOneShot(IsBoosted ? AllClipName.Sfx_CollectCoinLoud : AllClipName.Sfx_CollectCoin);
        timeToPlaySoundCoins = Time.Now + CoinSoundTime;
        Effects.Show(Effects.Glint, coin.Position);
    }

    void Collect(Action<SceneObject>? collected, SceneObject item, AllClipName sound, string? text, float volume = 1)
    {
        collected?.Invoke(item);
        AudioManager.PlayOneShot(sound, volume);
        Effects.Show(Effects.Gain, item.Position);
        if (text != null)
            ShowWord(text);
    }

    // Beside the ship, since the player looks for bullets ahead of it; words that come together stand one below the other.
    void ShowWord(string text)
    {
        if (PoolingManager.GetObject(UiTemplates.RisingText) is not { } rising)
            return;
        var label = rising.GetInChildren<Label>(true)!;
        label.SetText(text);
        var goesOn = Time.Real - lastWord < WordTime;
        wordLine = goesOn ? (wordLine + 1) % WordLines : 0;
        if (!goesOn)
            firstWordY = Math.Clamp(Position.Y - Field.Middle.Y, LowestWord, HighestWord);
        lastWord = Time.Real;
        var half = label.PreferredWidth / 2;
        var x = Position.X + (Position.X > 0 ? -1 : 1) * (WordAside + half);
        var y = firstWordY - wordLine * WordPitch;
        rising.Position = new Vector3(Math.Clamp(x, Math.Min(half - WordEdge, 0), Math.Max(WordEdge - half, 0)), y, BehindBoards);
        rising.SetActive(true);
    }
}
