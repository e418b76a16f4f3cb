namespace Quorvane.Engine;

/// <summary>The few services of the machine that the game may use; without a program they only remember or do nothing.</summary>
public class Machine
{
    public virtual string Clipboard { get; set; } = "";
    public virtual void OpenLink(string link) { }
    public virtual bool CanRumble => false;
    public virtual void Rumble(int milliseconds) { }
}
