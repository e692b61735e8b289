namespace Game.Qa;

/// <summary>Picture quality and frame rate.</summary>
[Category("QUALITY")]
public sealed class QA_Quality : SROptionsBase
{
    static QualitySystem Picture => QualitySystem.Instance;

    [DisplayName("Auto"), Sort(0)]
    public bool AutoQuality
    {
        get;
        set
        {
            Store(ref field, value);
            if (value) Picture.AutoConfigureQuality();
            else Picture.SetQuality(QaQuality, QualitySystem.Mode.InGame);
        }
    } = true;

    [DisplayName("Calidad"), Sort(1)]
    public QualitySystem.Quality QaQuality
    {
        get;
        set
        {
            Store(ref field, value);
            Picture.SetQuality(value, QualitySystem.Mode.InGame);
        }
    } = Picture.CurrentQuality;

    [DisplayName("ver FPS"), Sort(2)]
    public bool ShowFPS
    {
        get;
        set
        {
            Store(ref field, value);
            if (value) Picture.ShowFPS();
            else Picture.HideFPS();
        }
    }

    [DisplayName("30 FPS"), Sort(8)] public void Target30() => Picture.SetFPS(30);
    [DisplayName("60 FPS"), Sort(9)] public void Target60() => Picture.SetFPS(60);
}
