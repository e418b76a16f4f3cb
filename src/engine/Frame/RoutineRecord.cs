/*
 * State of one routine; without Steps it has ended, and Life tells its uses apart.
 */
namespace Quorvane.Engine;

sealed class RoutineRecord
{
    public Component Owner = null!;
    public IEnumerator<Wait>? Steps;
    public Wait Wait;
    public double Due;
    public long SteppedIn;
    public int Life;
    public bool Stepping;
    public RoutineRecord? Next;
}
