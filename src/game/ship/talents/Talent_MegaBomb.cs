using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>The widest and hardest blast, without a fuse.</summary>
public sealed class Talent_MegaBomb : TalentBlast
{
    public Talent_MegaBomb() => radiusAttack = 10;

    public override void OnEnable() => Burst(Player_Get_Datas.GetTalentMegaBombDamage());
}
