namespace Game.Minigames;

/// <summary>The memory game's four sets of eight pictures, and the colours of the cards' backs.</summary>
public sealed record PairPictures(string[] Entrenador, string[] Equipo, string[] Fans, string[] Sponsor, string[] Backs)
{
    public static PairPictures Instance => Tuning.Load<PairPictures>(nameof(PairPictures));
}
