namespace Game.Services;

/// <summary>The answer of a function that only says whether it did what was asked.</summary>
public class PlayfabStandardResponseModel
{
    /// <summary>200 when done, 405 when the account is no tester's.</summary>
    public int Result { get; set; }
}
