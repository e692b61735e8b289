namespace Game.Match.Core;

/// <summary>Asks for one cut scene.</summary>
public record struct SCTransitionConfig
{
    public SCTransitionType transitionType;
    /// <summary>The teams' ids, which choose the footballers' looks.</summary>
    public int PlayerTeamAspectId, EnemyTeamAspectId;
    public bool SkipSecondCutscene;

    /// <summary>Shirt names and numbers of both teams. The lists are shared, so they must not be changed.</summary>
    public IReadOnlyList<string> PlayerTeamNames { readonly get => field ?? []; set; }
    public IReadOnlyList<string> OpponentTeamNames { readonly get => field ?? []; set; }
    public IReadOnlyList<int> PlayerTeamNumbers { readonly get => field ?? []; set; }
    public IReadOnlyList<int> OpponentTeamNumbers { readonly get => field ?? []; set; }
}
