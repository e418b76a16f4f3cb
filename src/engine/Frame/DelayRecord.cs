/*
 * One scheduled call, chained to its owner through Next; without Owner it is cancelled.
 */
namespace Quorvane.Engine;

sealed class DelayRecord
{
    public Component? Owner;
    public string Method = "";
    public Action<Component> Call = null!;
    public double Due;
    public float Every;
    public long AddedIn;
    public DelayRecord? Next;
}
