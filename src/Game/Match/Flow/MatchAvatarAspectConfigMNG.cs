namespace Game.Match.Flow;

/// <summary>
/// Gives footballers hair, beards, skins and boots that follow from team and role, and the user's footballer the look he chose.
/// </summary>
public sealed class MatchAvatarAspectConfigMNG : Component, ISingle
{
    /// <summary>When hair or a beard is chosen from a table, so many further choices stand for none.</summary>
    const int WaysWithout = 3;
    const int TeamVariants = 17, SkinVariants = 5, Skins = 3;
    const int UsualHairColor = 4, OutfieldRoles = 10, GoalkeeperRole = OutfieldRoles;

    public static IReadOnlyList<string> Hairs { get; } = ["Pelo01", "Pelo02", "Pelo03", "Pelo04", "Pelo05", "Pelo06", "Pelo07", "Pelo08"];
    public static IReadOnlyList<string> FacialHairs { get; } = ["Barba01", "Barba02", "Bigote01"];
    /// <summary>The shop sells one more beard than the other footballers choose from.</summary>
    static readonly string[] allFacialHairs = [.. FacialHairs, "Bigote02"];

    /// <summary>What the user can choose from. All others have the hair materials of the MaterialConfigurer.</summary>
    public static IReadOnlyList<SKColor> HairColorValues { get; } =
    [
        new(251, 198, 59), new(255, 140, 1), new(184, 120, 42), new(144, 81, 6),
        new(78, 46, 7), new(34, 30, 25), new(251, 243, 224), new(195, 73, 73),
    ];

    static MaterialConfigurer Configurer => MaterialConfigurer.Instance;

    /// <summary>Styles everybody in the play. Without a look of his own the user's footballer stays as he is.</summary>
    public void SetAgentsAspect(int playerTeamAspectId, int enemyTeamAspectId, AgentStyleAndColor? playerStyle)
    {
        var play = SequenceMNG.Instance;
        // When the rival attacks, none of the attackers is the user.
        var player = play.Autoplay ? null : play.PlayerAgent.OrNone();
        foreach (var rival in play.RivalAgents) StyleByRole(rival, enemyTeamAspectId);
        foreach (var mate in play.OwnAgents.Where(agent => agent != player)) StyleByRole(mate, playerTeamAspectId);
        StyleGoalkeeper(play.Autoplay ? playerTeamAspectId : enemyTeamAspectId, isAlly: play.Autoplay);
        if (player is not null)
        {
            if (playerStyle is not null) SetHairAndFacialHairPlayer(player, playerStyle);
            SetPlayerNameTex(player);
            Configurer.SetPlayerBoots(player);
        }
        if (VuruduCore.IsTraining)
            foreach (var attacker in play.AttackAgents) SetPlayerNameTex(attacker, null);
    }

    void StyleByRole(SceneObject agent, int teamID) => ChangeHairAndFacialHairAgent(agent, teamID, (int)agent.Get<Agent>().Rol);

    /// <summary>One model keeps goal for both teams, so its beard is removed before it gets the other goalkeeper's look.</summary>
    void StyleGoalkeeper(int teamID, bool isAlly)
    {
        var goalkeeper = SequenceMNG.Goalkeeper.Find("Jugador");
        Wear(goalkeeper.Find(AgentModelConfig.HeadBone), allFacialHairs, null);
        ChangeHairAndFacialHairAgent(goalkeeper, teamID, GoalkeeperRole);
        Configurer.SetGoalkeeperSide(goalkeeper, isAlly);
    }

    /// <summary>An actor's role is the place of the shirt that he is handed, so he looks like the man who wears it in the plays.</summary>
    public void SetAgentsAspectCutScene(SceneObject cutScene, int playerTeamAspectId, int enemyTeamAspectId)
    {
        Style(CutScene.Ally, playerTeamAspectId);
        Style(CutScene.Enemy, enemyTeamAspectId);

        void Style(string side, int teamID)
        {
            foreach (var (place, actor) in CutScene.CastOf(cutScene.Parent!, side).Index())
                if (actor.Parent == cutScene) ChangeHairAndFacialHairAgent(actor, teamID, place % OutfieldRoles);
        }
    }

    /// <summary>For the avatars of the menus.</summary>
    public void SetAgentStyleAndColor(SceneObject agent, AgentStyleAndColor playerStyle) => SetHairAndFacialHairPlayer(agent, playerStyle);

    public void SetAgentRandomStyle(SceneObject agent, int seed, bool randomRol) =>
        ChangeHairAndFacialHairAgent(agent, seed, randomRol ? Dice.Whole(0, OutfieldRoles) : (int)SCTypes.AgentRol.DC);

    public void SetPlayerNameTex(SceneObject agent) => SetPlayerNameTex(agent, SCPublicParams.Instance.PLAYER_NAME);

    public void SetPlayerNameTex(SceneObject agent, Texture? tex) => Configurer.SetPlayerName(agent, tex);

    /// <summary>A team keeps its looks in every play, and two of its footballers rarely look alike.</summary>
    public AgentStyleAndColor HashRolTeamToStyleColor(int idTeam, int rol)
    {
        var variant = rol + idTeam % TeamVariants;
        var hair = Math.Max(0, variant % (Hairs.Count + WaysWithout));
        var beard = variant % (FacialHairs.Count + WaysWithout);
        if (beard < 0) beard = Dice.Whole(0, FacialHairs.Count);
        var colors = Configurer.HairsColor.Count;
        var color = (idTeam % colors + rol) % colors;
        var skin = (rol + idTeam % SkinVariants) % SkinVariants;
        return new()
        {
            hairStyle = Hairs.ElementAtOrDefault(hair) ?? "",
            facialHairStyle = FacialHairs.ElementAtOrDefault(beard) ?? "",
            hairColorIndex = color,
            facialHairColorIndex = color,
            skinColor = skin < Skins ? skin : 0,
        };
    }

    public void ChangeHairAndFacialHairAgent(SceneObject agent, int teamID, int rol)
    {
        var colors = Configurer.HairsColor;
        var featureSeed = teamID * (GoalkeeperRole + 1) + rol + 1;
        Apply(agent, HashRolTeamToStyleColor(teamID, rol), featureSeed, (hair, index) => hair.Material = HairColor(colors, index));
        Configurer.SetBoots(agent, featureSeed);
    }

    public void SetHairAndFacialHairPlayer(SceneObject agentPlayer, AgentStyleAndColor playerStyle) =>
        Apply(agentPlayer, playerStyle, Features.UsersSeed,
            (hair, index) => hair.OwnMaterial().Set("_Color", HairColor(HairColorValues, index)));

    public bool IsDefinedFacialHair(string? facialHairStyle) => allFacialHairs.Contains(facialHairStyle);

    /// <summary>A look without a beard leaves the one that he has.</summary>
    void Apply(SceneObject agent, AgentStyleAndColor look, int featureSeed, Action<SkinnedModel, int> dye)
    {
        var head = agent.Find(AgentModelConfig.HeadBone);
        var hair = Wear(head, Hairs, KnownHair(look.hairStyle));
        if (hair is not null) dye(hair, look.hairColorIndex);
        if (IsDefinedFacialHair(look.facialHairStyle))
            dye(Wear(head, allFacialHairs, look.facialHairStyle)!, look.facialHairColorIndex);
        Configurer.SetSkinMaterials(agent, look.skinColor);
        Features.Shape(agent, featureSeed, hair, Worn(head, allFacialHairs));
    }

    /// <summary>The menus call a style "Hair03", the model calls it "Pelo03".</summary>
    static string? KnownHair(string? style)
    {
        if (string.IsNullOrEmpty(style)) return null;
        var name = style.Replace("Hair", "Pelo");
        if (Hairs.Contains(name)) return name;
        Fallbacks.Tell($"there is no hair style '{style}'");
        return Hairs[0];
    }

    /// <summary>-1 stands for a colour that was never chosen.</summary>
    static T HairColor<T>(IReadOnlyList<T> colors, int index)
    {
        if (index >= 0 && index < colors.Count) return colors[index];
        if (index != -1) Fallbacks.Tell($"there is no hair colour {index}");
        return colors[UsualHairColor];
    }

    /// <summary>Shows one of some styles, or none of them.</summary>
    static SkinnedModel? Wear(SceneObject head, IReadOnlyList<string> styles, string? chosen)
    {
        foreach (var style in styles) Piece(head, style).Active = style == chosen;
        return Worn(head, styles);
    }

    static SkinnedModel? Worn(SceneObject head, IReadOnlyList<string> styles) =>
        styles.Select(style => Piece(head, style)).FirstOrDefault(piece => piece.Active)?.Get<SkinnedModel>();

    static SceneObject Piece(SceneObject head, string style) => head.Find($"Player:{style}");
}
