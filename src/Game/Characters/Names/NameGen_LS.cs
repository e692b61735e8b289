namespace Game.Characters;

/// <summary>The scene that draws names and kits into pictures, for shirts and screens. It stays for the whole run.</summary>
public sealed class NameGen_LS : LevelScript, ISingle
{
    public NameRT_Generator NameGen_Player { get; set; } = null!;
    public NameRT_Generator NameGen_IntroPlayer { get; set; } = null!;
    public NameRT_Generator NameGen_Team { get; set; } = null!;
    public TShirtRT_Generator HomeTShirtGen { get; set; } = null!;
    public TShirtRT_Generator AwayTShirtGen { get; set; } = null!;

    public override void OnLoad() => IsLoaded = true;

    public void RenderPlayerName() { }
    public void RenderPlayerName(string name) { }
    public void RenderIntroPlayerName() { }
    public void RenderTeamName(string name) { }
    public void OnMatchStart() { }
}
