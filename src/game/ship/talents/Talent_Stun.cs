using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>A weak blast that silences the guns of all it reaches.</summary>
public sealed class Talent_Stun : TalentBlast
{
    const float StunTime = 8;

    // The stun comes first: what the blast kills is in the pool at once, and must not take sparks there.
    public override void OnEnable()
    {
        foreach (var collider in Within(radiusAttack))
            collider.Get<Obj_Collider>()?.GetIStun()?.Stun(StunTime);
        Burst(Player_Get_Datas.GetTalentStunDamage());
    }
}
