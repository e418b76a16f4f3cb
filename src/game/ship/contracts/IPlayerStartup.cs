/*
 * Lets callers start the ship without knowing its controller.
 */
namespace Quorvane.Ship;

public interface IPlayerStartup
{
    void Startup();
}
