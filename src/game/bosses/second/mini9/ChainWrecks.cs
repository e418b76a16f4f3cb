using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>Leaves the burnt-out links of the furnace chain in the air. They burst one after the other, the head last.</summary>
public sealed class ChainWrecks : Component
{
    const float FirstBurst = 0.35f, Between = 0.13f, LastWait = 0.4f;

    static readonly Color burnt = Color.Hex("8A7A90");

    /// <summary>The drawings of the links, head first.</summary>
    public SceneObject[] links = [];

    /// <summary>What is left of all but the first and the last.</summary>
    public string wreck = "";

    // The director takes the event for itself when the boss is switched on.
    public override void OnStart() => Get<Enemy_Destroy>()!.onDestroyed += Leave;

    void Leave()
    {
        for (var i = 0; i < links.Length; i++)
        {
            var link = links[i];
            var left = new SceneObject("wreck") { Position = link.Position, Angle = link.Angle, Scale = link.WorldScale };
            var picture = left.Add<Sprite>();
            picture.Art = i == 0 || i == links.Length - 1 ? link.Get<Sprite>()!.Art : Assets.Get<Art>(wreck);
            picture.Color = burnt;
            left.Add<Smoulder>();
            var fuse = left.Add<Fuse>();
            fuse.time = FirstBurst + Between * (links.Length - 1 - i) + (i == 0 ? LastWait : 0);
            fuse.isLast = i == 0;
        }
    }

    /// <summary>Lets a wreck burst after its time.</summary>
    sealed class Fuse : Component
    {
        const int LastExplosion = 91006;

        public float time;
        public bool isLast;

        public override void OnFrame()
        {
            time -= Time.Delta;
            if (time > 0)
                return;
            Debris.Throw(Object);
            AudioManager.PlayOneShot(isLast ? AllClipName.Sfx_Destroy12 : AllClipName.Sfx_Destroy6);
            VibrateCamera.ActionVibrateStatic(isLast ? 100 : 15, isLast ? 0.2f : 0.1f);
            if (isLast)
                Effects.Show(LastExplosion, Position - new Vector3(0, 0, 1));
            Object.Destroy();
        }
    }
}
