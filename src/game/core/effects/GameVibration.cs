namespace Quorvane.Core;

/// <summary>Lets the player's device rumble, if it can and the player wants it.</summary>
public static class GameVibration
{
    public static bool vibrate
    {
        get => PlayerPreferences.GetInt("VibrateEnable", 1) == 1;
        set => PlayerPreferences.SetInt("VibrateEnable", value ? 1 : 0);
    }

    public static void Vibrate(int milliseconds)
    {
        if (vibrate)
            App.Rumble(milliseconds);
    }
}
