using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Measures the damage that the enemy beside it takes, for some seconds from the first hit on.</summary>
public sealed class Test_Enemy : Component
{
    public Label textHp = null!, textTime = null!;
    public float timeToStop = 10;

    float? timeStart;

    public override void OnStart()
    {
        textHp.Text = textTime.Text = "";
        Get<Enemy_Health>()!.hitCallback += () => timeStart ??= Time.Now;
    }

    public override void OnFrame()
    {
        if (Time.Now - timeStart is not { } passed || passed >= timeToStop || !Get<IAlive>()!.IsAlive())
            return;
        var health = Get<IHealth>()!;
        textTime.Text = $"TIME: {passed:0.0} s";
        textHp.Text = $"DMG: {health.GetStartHealth() - health.GetCurrentHealth():0}";
    }
}
