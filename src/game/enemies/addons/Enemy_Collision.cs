using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Of two enemies that run into each other the weaker one breaks, or both when they are alike.</summary>
public sealed class Enemy_Collision : Component
{
    Enemy_Datas? enemy_Datas;
    Obj_Collider? obj_Collider;

    public override void OnCreate()
    {
        enemy_Datas ??= GetInParents<Enemy_Datas>();
        obj_Collider ??= GetInParents<Obj_Collider>();
    }

    public override void OnSolidStay(Collider other)
    {
        if (other.Get<Enemy_Collision>()?.enemy_Datas is not { } others || enemy_Datas is not { StartHpPoint: > 0 } own)
            return;
        if (own.StartHpPoint <= others.StartHpPoint && obj_Collider is { ActiveInTree: true })
            obj_Collider.GetIDamageable()?.Destroyed();
    }
}
