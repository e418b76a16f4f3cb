using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Bosses;

/// <summary>Each boss alone over the ground, from its entrance on, and in every turn that it has.</summary>
static class BossGallery
{
    [Registers]
    static void Register()
    {
        foreach (var (id, rig) in BossKinds.All)
            Gallery.Add("fight " + rig, () => Show(id, WaveBuilder.HeightOf(rig)));
    }

    static void Show(int id, float height)
    {
        new SceneObject("camera").Add<Camera>().IsMain = true;
        new SceneObject("pool").Add<PoolingManager>();
        var ship = new SceneObject("ship") { Position = new Vector3(0, -6, 0), Layer = Layer.Player, Tag = Tag.Player };
        ship.Add<Sprite>().Art = Assets.Get<Art>("ships/10001/hull");
        GP_Datas.Instance.player = ship;
        GP_States.gameState = GameState.Playing;
        Templates.Make("Datas/Maps/Terrains/Map-0000")!.Get<MapController>()!.listWaves = [];
        var wearing = ship.Add<Wearing>();
        (wearing.boss, wearing.height) = (id, height);
    }

    /// <summary>Lets the boss come, and wears down whatever can be hurt, so that all turns pass by.</summary>
    sealed class Wearing : Component
    {
        const int HitEvery = 25;

        public int boss;
        public float height;

        readonly Damager damager = new();
        readonly List<Collider> found = [];
        readonly HashSet<IDamageable> hurt = [];
        int steps;

        // Those with a single turn need longer to show all that they do.
        float TurnTime => boss switch { 37005 => 36, 37007 or 37008 or 37010 or 39014 => 16, _ => 8 };

        public override void OnStart() => PoolingManager.GetObject(boss, new Vector3(0, height, GameLayer.layerBoss))!.SetActive(true);

        public override void OnPhysics()
        {
            // Hits in every step would keep it white.
            if (++steps % HitEvery != 0)
                return;
            Physics.AllInBox(Vector2.Zero, new Vector2(10, 19), 0, Layer.Enemy, found, 50);
            hurt.Clear();
            foreach (var collider in found)
            {
                if (collider.Get<Obj_Collider>() is not { } proxy || proxy.GetIDamageable() is not { } target || !hurt.Add(target))
                    continue;
                damager.damage = (proxy.GetIHealth()?.GetStartHealth() ?? 0) * HitEvery * Time.Step / TurnTime;
                target.TakeDamage(damager, false);
            }
        }
    }
}
