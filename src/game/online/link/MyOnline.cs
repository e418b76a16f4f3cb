/*
 * Reports whether online play can start by asking FirebaseDatabaseManager on each call.
 */
namespace Quorvane.Online;

public sealed class MyOnline : Component
{
    public static bool CheckInternetConnection() => FirebaseDatabaseManager.CanActive();
}
