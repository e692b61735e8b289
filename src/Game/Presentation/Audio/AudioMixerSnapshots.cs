namespace Game.Presentation;

/// <summary>States of the mix that the game moves between: as it is, and muffled.</summary>
public static class AudioMixerSnapshots
{
    public const string Default = "Default";
    public const string LPF = "LPF";
}
