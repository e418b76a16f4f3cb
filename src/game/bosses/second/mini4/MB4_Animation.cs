namespace Quorvane.Bosses.Second;

/// <summary>Tells the director of the scorpion where its clips are.</summary>
public sealed class MB4_Animation : Component
{
    public Action? onStartTails, onEndTails, onStartAttack, onEndAttack;

    public void OnStartTails() => onStartTails?.Invoke();
    public void OnEndTails() => onEndTails?.Invoke();
    public void OnStartAttack() => onStartAttack?.Invoke();
    public void OnEndAttack() => onEndAttack?.Invoke();
}
