namespace Game.Qa;

/// <summary>Launches one play over and over.</summary>
public sealed class ExampleLauncher : Component
{
    const string LogTag = "QA";
    const float PauseSeconds = 0.5f;

    /// <summary>A play's description: a JSON file below the content folder, or the name of a stored play.</summary>
    public string SequenceFile { get; set; } = "";
    public SCSequenceType SequenceType { get; set; }
    public string ExtraScene { get; set; } = "";

    string Description => SequenceFile.EndsWith(".json")
        ? File.ReadAllText(Content.PathOf(SequenceFile))
        : SequenceDB.Instance.GetSequence(SequenceFile);

    protected override void Started()
    {
        if (SequenceFile != "") Run(Launch(ExtraScene));
        else Log.Write(LogTag, "No hay archivo de jugada a lanzar", LogLevel.Error);
    }

    public IEnumerator<Wait> Launch(string extraScene)
    {
        yield return Wait.RealSeconds(PauseSeconds);
        VuruduCore.LaunchSequence(new()
        {
            sequenceType = SequenceType,
            sequenceJson = Description,
            playSequenceType = SCTypes.SequenceType.Attack,
            maxReplayTime = SCPublicParams.Instance.REPLAY_TIME,
            friendClothesType = SCTypes.TipoEquipacion.Lisa,
            friendShirtColor1 = SKColors.Blue,
            friendShirtColor2 = SKColors.White,
            friendPantsColor = SKColors.White,
            enemyClothesType = SCTypes.TipoEquipacion.Lisa,
            enemyShirtColor1 = SKColors.Red,
            enemyShirtColor2 = SKColors.Black,
            enemyPantsColor = SKColors.White,
        }, Result, extraScene);
        SCEvents.Subscribe(SCEventTypes.SequenceLoaded, OnLoaded, once: true);
    }

    void OnLoaded()
    {
        SequenceMNG.LastLoadedSequenceName = Path.GetFileNameWithoutExtension(SequenceFile);
        // A goal leaves the picture faded out.
        ZVCamera.Instance.FadeIn(SCPublicParams.Instance.FADE_OUT_TIME, 0);
    }

    public void Result(SCSequenceResult result)
    {
        Log.Write(LogTag, "FIN DE JUGADA");
        Log.Write(LogTag, "RELANZANDO...");
        Run(Launch(ExtraScene));
    }
}
