namespace BackEnd;

/// <summary>Functions that the game calls by name.
/// Every public method of a class of this kind is one; its parameters are the keys of the arguments, letter for letter.
/// A refusal or an error takes back all that the function has changed.</summary>
abstract class AccountFunctions
{
    public static readonly object Done = new { Result = 200 };

    /// <summary>Whose account is changed.</summary>
    public Account Account { get; set; } = null!;
}
