namespace Game.Characters;

/// <summary>Names and numbers on the footballers' backs: one texture for each place in a team, drawn anew for each play.</summary>
sealed class ShirtBacks
{
    const string NameTexture = "_NameTex";
    const int OutfieldPlayers = 10, GoalkeepersNumber = 1;

    public PaintedTexture[] Allies { get; } = BlankBacks();
    public PaintedTexture[] Opponents { get; } = BlankBacks();
    public PaintedTexture AllyGoalkeeper { get; } = BackNameGenerator.BlankTexture();
    public PaintedTexture EnemyGoalkeeper { get; } = BackNameGenerator.BlankTexture();

    static PaintedTexture[] BlankBacks() => [.. Enumerable.Range(0, OutfieldPlayers).Select(_ => BackNameGenerator.BlankTexture())];

    /// <summary>Requests name only the ten outfield players. Where they name nobody, and in training, he has just his number.</summary>
    static void PrintGoalkeeper(PaintedTexture back, IReadOnlyList<string> teamMates, int team)
    {
        var isNamed = teamMates.Count > 0 && !VuruduCore.IsTraining;
        Print(back, isNamed ? SequenceConfigHelper.GoalkeeperOf(team, teamMates) : "", GoalkeepersNumber);
    }

    /// <summary>The footballer has a kit material of his own from then on, so that the others keep their names.</summary>
    public static void PutOn(SceneObject footballer, Texture? back)
    {
        foreach (var mesh in MaterialConfigurer.BodyMeshes(footballer)) mesh.OwnMaterial(MaterialConfigurer.KitSlot).Set(NameTexture, back);
    }

    /// <summary>A fault in the lists is recorded and stops no play: the remaining shirts stay as they were.</summary>
    public void Print(
        IReadOnlyList<string> playerTeamNames, IReadOnlyList<int> playerTeamNumbers,
        IReadOnlyList<string> opponentTeamNames, IReadOnlyList<int> opponentTeamNumbers,
        int playerAspectId, int opponentAspectId)
    {
        PrintGoalkeeper(AllyGoalkeeper, playerTeamNames, playerAspectId);
        PrintGoalkeeper(EnemyGoalkeeper, opponentTeamNames, opponentAspectId);
        var allies = 0;
        var opponents = 0;
        try
        {
            PrintTeam(Allies, playerTeamNames, playerTeamNumbers, playerAspectId, ref allies);
            PrintTeam(Opponents, opponentTeamNames, opponentTeamNumbers, opponentAspectId, ref opponents);
        }
        catch (Exception error) when (error is ArgumentException or IndexOutOfRangeException)
        {
            var diagnosis = $"PlayerTeamNames count: {playerTeamNames.Count} playerTeamNumbers count: {playerTeamNumbers.Count} "
                + $"AllyshirtNameTextures count: {Allies.Length} "
                + $"OpponentShirtNameTextures count: {Opponents.Length} "
                + $"opponentTeamNames count: {opponentTeamNames.Count} opponentTeamNumbers count: {opponentTeamNumbers.Count} ";
            KamunoCrashlytics.LogException(error, $"Error al renderizar números y nombres {diagnosis}   {allies}    {opponents}");
        }
    }

    static void PrintTeam(PaintedTexture[] backs, IReadOnlyList<string> names, IReadOnlyList<int> numbers, int aspectId, ref int done)
    {
        names = InOrderOfTeam(names, aspectId);
        numbers = InOrderOfTeam(numbers, aspectId);
        for (; done < names.Count; done++) Print(backs[done], names[done], numbers[done]);
    }

    /// <summary>A team always shuffles the same way, so each name keeps its number and its place. Team 0 does not shuffle.</summary>
    static IReadOnlyList<T> InOrderOfTeam<T>(IReadOnlyList<T> items, int aspectId)
    {
        if (aspectId == 0) return items;
        var scatter = new Scatter(aspectId);
        var keys = items.Select(_ => scatter.Next()).ToArray();
        return [.. items.Index().OrderBy(entry => keys[entry.Index]).Select(entry => entry.Item)];
    }

    public static void Print(PaintedTexture tex, string name, int number)
    {
        try { tex.Repaint(BackNameGenerator.Of(name, number).Paint); }
        catch (NullReferenceException missing)
        {
            KamunoCrashlytics.Log(missing, "Fallo al pintar la textura del dorsal y nombre", tex, name, number);
        }
    }

    /// <summary>Each side wears its own names, whoever attacks.</summary>
    public void HandOutInPlay()
    {
        HandOut(Allies, SequenceMNG.Instance.OwnAgents);
        HandOut(Opponents, SequenceMNG.Instance.RivalAgents);
    }

    public void HandOutInCutScenes()
    {
        var cutScenes = Scenes.Root.All<SceneObject>().FirstOrDefault(thing => thing.Name == "CutScenes");
        if (cutScenes is null)
        {
            Fallbacks.Tell("there are no CutScenes whose footballers could get names");
            return;
        }
        HandOut(Allies, CutScene.CastOf(cutScenes, CutScene.Ally));
        HandOut(Opponents, CutScene.CastOf(cutScenes, CutScene.Enemy));
    }

    /// <summary>With more footballers than shirts, the names come round again.</summary>
    static void HandOut(PaintedTexture[] backs, IEnumerable<SceneObject> footballers)
    {
        foreach (var (i, footballer) in footballers.Index()) PutOn(footballer, backs[i % backs.Length]);
    }

    /// <summary>Draws into the texture that the user's footballer carries by now. When the rival attacks he is not on the pitch.</summary>
    public static void PrintOnPlayer(string name, int number)
    {
        if (SequenceMNG.Instance.Autoplay) return;
        var body = SequenceMNG.Instance.PlayerAgent.OrNone()?.Find<SkinnedModel>(MaterialConfigurer.BODY_PATH);
        if (body?.Materials[MaterialConfigurer.KitSlot].Texture(NameTexture) is PaintedTexture back) Print(back, name, number);
        else Debugger.LogError("NAMES", "Error al configurar numero y nombre del PlayerAgent: he has no shirt to print on");
    }
}
