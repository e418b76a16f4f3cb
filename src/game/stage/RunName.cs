using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>What a run is called wherever its name stands.</summary>
public static class RunName
{
    /// <summary>"Stage 3 [HARD]", with what stands around the brackets.</summary>
    public static string OfStage(int stage, int mode, string before = " ", string after = "") =>
        $"{LanguageManager.GetText("txt_stage", stage + 1)}{before}[{Shell.Board_Settings.GetTextLevel(mode)}]{after}";

    /// <summary>"Wave 2/8" of a boss fight.</summary>
    public static string Wave => LanguageManager.GetText("txt_wave", GameMode.waveIndex + 1, Campaign.Board_FightBoss.Waves);
}
