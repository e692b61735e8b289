namespace BackEnd;

/// <summary>What the rules need to know of a hair style, a tattoo or a piece of clothing.</summary>
sealed record Look(string Name, int Price, bool NeedGems, int UnlockLevel);
