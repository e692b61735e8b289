namespace Game.Presentation;

/// <summary>What the player wants: a level that he has named in his settings, or the place of the slider.</summary>
public sealed partial class QualitySystem
{
    /// <summary>The name of a level, written by hand. It counts until the slider is moved.</summary>
    const string NamedLevelKey = "SETTINGS_QUALITY_LEVEL";
    /// <summary>The name of the level that the slider was moved to.</summary>
    const string SliderLevelKey = "SETTINGS_QUALITY_SLIDER_LEVEL";

    static Quality? NamedLevel => LevelIn(NamedLevelKey);

    /// <summary>Where the slider ends.</summary>
    public Quality BestChoice => RecomendedQuality switch
    {
        Quality.VeryLow => Quality.Medium,
        Quality.Ultra => Quality.Ultra,
        var recommended => recommended + 1,
    };

    /// <summary>Without a choice, what suits the device. A new level is stored and shows at once.</summary>
    public Quality ChosenQuality
    {
        get => NamedLevel ?? LevelIn(SliderLevelKey) ?? LevelOfOldSlider();
        set
        {
            if (value == ChosenQuality) return;
            Settings.Delete(NamedLevelKey);
            Settings.Set(SliderLevelKey, $"{value}");
            Settings.Save();
            SetQuality(value, QualityMode);
            ConfigureResolution(value);
        }
    }

    static Quality? LevelIn(string key) =>
        Enum.TryParse<Quality>(Settings.Get(key, ""), ignoreCase: true, out var level) && Enum.IsDefined(level) ? level : null;

    /// <summary>Older settings hold one of three places, which stood for neighbouring levels around the recommended one.</summary>
    Quality LevelOfOldSlider()
    {
        const int Places = 3;
        var place = Settings.Get(PlayerPrefKeys.SETTINGS_QUALITY_SLIDER, -1);
        return place < 0 ? RecomendedQuality : BestChoice - (Places - 1) + Math.Min(place, Places - 1);
    }
}
