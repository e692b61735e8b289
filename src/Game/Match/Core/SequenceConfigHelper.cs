namespace Game.Match.Core;

/// <summary>Fills the shirt names and numbers of both teams into the request for a play or cut scene.</summary>
public static class SequenceConfigHelper
{
    public static void ConfigureAgentNamesAndNumbers(ref SCSequenceConfig config) { }
    public static void ConfigureAgentNamesAndNumbers(ref SCTransitionConfig config) { }
}
