namespace BackEnd;

/// <summary>Energy in pieces, four to a heart. One heart comes back at a time.</summary>
// These names are the save format: careers of old versions are read by them.
sealed class Energy
{
    public const int Full = 20, PiecesOfAStep = 4;
    /// <summary>The wait for one heart. It is about as long as a match with its menus, so a player seldom has to wait.</summary>
    public static readonly TimeSpan Step = TimeSpan.FromMinutes(3);

    public int Pieces { get; set; } = Full;
    /// <summary>Counts only while something is missing.</summary>
    public DateTime NextStep { get; set; }
    /// <summary>Until then energy neither falls nor rises.</summary>
    public DateTime EndlessUntil { get; set; }

    public bool IsFull => Pieces >= Full;
    public bool IsEndless(DateTime now) => EndlessUntil > now;

    public void GoOn(DateTime now)
    {
        for (; !IsFull && NextStep <= now + Account.Tolerance; NextStep += Step) Pieces = Math.Min(Full, Pieces + PiecesOfAStep);
    }

    public void Change(int pieces, DateTime now)
    {
        if (IsEndless(now)) return;
        if (IsFull) NextStep = now + Step;
        Pieces += Math.Clamp(pieces, -Pieces, Full - Pieces);
    }

    public void MakeEndless(TimeSpan time, DateTime now)
    {
        Pieces = Full;
        EndlessUntil = (IsEndless(now) ? EndlessUntil : now) + time;
    }
}
