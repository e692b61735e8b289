using static Game.Presentation.QualitySystem.Quality;

namespace Game.Ui.Shell;

/// <summary>The three places of the quality slider: three neighbouring levels around the one that suits the device.</summary>
public static class QualityChoice
{
    public const int Best = 2;

    /// <summary>Until the player chooses, the place of the recommended level.</summary>
    public static int Position
    {
        get => Settings.Get(PlayerPrefKeys.SETTINGS_QUALITY_SLIDER, -1) is var stored and >= 0 ? Math.Min(stored, Best) : Recommended;
        set
        {
            if (value == Position) return;
            Settings.Set(PlayerPrefKeys.SETTINGS_QUALITY_SLIDER, value);
            PlayerSettings.BestQuality = value == Best;
            ResolutionChange();
        }
    }

    static QualitySystem System => QualitySystem.Instance;
    static int Recommended => System.RecomendedQuality switch { Ultra => Best, VeryLow => 0, _ => 1 };

    public static void ResolutionChange()
    {
        Debugger.Log("QUALITY", $"Init - bSliderCalidad = {Position}");
        System.SetQuality(System.RecomendedQuality + (Position - Recommended), System.QualityMode);
    }
}
