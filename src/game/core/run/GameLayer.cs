namespace Quorvane.Core;

/// <summary>The depths at which the battle places its objects; smaller is nearer to the viewer.</summary>
public static class GameLayer
{
    public const float layerPlayer = 0;
    public const float layerCloud = -3;
    public const float layerEnemy = 8;
    public const float layerEnemyPinMap = -1;
    public const float layerBoss = 7;
    public const float layerBullet = -2;
    public const float layerItem = -2;
}
