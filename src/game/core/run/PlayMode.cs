namespace Quorvane.Core;

/// <summary>The kinds of run.</summary>
public enum PlayMode
{
    Normal = 0,
    FightBoss = 1,
    Challange = 2,
    Survival = 3,
    PVP = 4,
}
