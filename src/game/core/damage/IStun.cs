/*
 * Contract for targets that can be stunned, which Obj_Collider looks up and caches.
 */
namespace Quorvane.Core;

public interface IStun
{
    void Stun(float duration);
}
