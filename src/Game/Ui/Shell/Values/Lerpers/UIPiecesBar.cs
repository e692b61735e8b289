namespace Game.Ui.Shell;

/// <summary>The energy as pieces, four to a container. A container's parts with "Base" in their name are no pieces.</summary>
public sealed class UIPiecesBar : Component
{
    public const int PiecesInContainer = PlayerMNG.PiecesInHeart;
    const float EffectSeconds = 1;

    int mValue = 20;

    /// <summary>Its children are the containers.</summary>
    public SceneObject? PiecesContainer { get; set; }
    /// <summary>The effects of an emptied container and of a lost piece.</summary>
    public Template? particlesContainer { get; set; }
    public Template? particlesPiece { get; set; }
    public Signal onChange = new();

    public int numberOfPieces => PiecesInContainer * mContainers.Count;
    public int value { get => mValue; set => Set(value, notify: true); }

    IReadOnlyList<SceneObject> mContainers => PiecesContainer?.Children ?? [];
    List<SceneObject> mPieces => field ??= [.. mContainers.SelectMany(cell => cell.Children).Where(part => !part.Name.Contains("Base"))];

    protected override void Created()
    {
        if (PiecesContainer is null) Debugger.LogError("TMP", "Pieces Updater Initialization error. Must provide a pieces continer");
    }

    protected override void Started()
    {
        onChange.Raise();
        ForceUpdate();
    }

    public void Set(int val, bool notify)
    {
        val = Math.Clamp(val, 0, numberOfPieces);
        if (val == mValue) return;
        mValue = val;
        ForceUpdate();
        if (notify && Object.ActiveInHierarchy) onChange.Raise();
    }

    public void ForceUpdate()
    {
        for (var piece = 0; piece < mPieces.Count; piece++) ShowPiece(piece, piece < mValue);
    }

    public void ShowPiece(int pieceIndex, bool show) => mPieces[pieceIndex].Active = show;

    /// <summary>A container shows that it loses pieces.</summary>
    public void PlayContainerAnim(int index, bool bigParticles)
    {
        if (mContainers.ElementAtOrDefault(index) is not { } container) return;
        // The pieces are counted before the effect is added, or it would be counted as one of them.
        ForceUpdate();
        container.GetOrNone<ScaleTween>()?.Restart();
        if ((bigParticles ? particlesContainer : particlesPiece) is not { } template) return;
        var effect = container.Add(template);
        effect.Get<Sparks>().Play();
        CallAfter(EffectSeconds, effect.Destroy);
    }
}
