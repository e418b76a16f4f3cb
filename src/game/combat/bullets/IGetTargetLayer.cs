/*
 * Lets a caller ask which layer a shot is meant to hit.
 */
namespace Quorvane.Combat;

public interface IGetTargetLayer
{
    Layer GetTargetLayer();
}
