namespace Game.Characters;

/// <summary>Names and numbers on the footballers' backs: each is drawn into a picture by a camera of its own.</summary>
public sealed partial class MaterialConfigurer
{
    public Template? BackNameGenerator { get; set; }
    public CameraTexture[] AllyShirtNameTextures { get; set; } = [];
    public CameraTexture[] OpponentShirtNameTextures { get; set; } = [];

    public void RenderNamesAndNumbers(IReadOnlyList<string> playerTeamNames, IReadOnlyList<int> playerTeamNumbers, IReadOnlyList<string> opponentTeamNames, IReadOnlyList<int> opponentTeamNumbers, int playerAspectId, int opponentAspectId) { }
    public void SetAgentNameAndNumbers() { }
    public void SetTransitionNamesAndNumbers() { }
    public void SetPlayerAgentNameAndNumber(string name, int number) { }
}
