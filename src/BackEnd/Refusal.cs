namespace BackEnd;

/// <summary>What was asked is not allowed. Nothing of it is done, and the game gets the number.</summary>
sealed class Refusal(int code, string message) : Exception(message)
{
    public int Code => code;

    public static Refusal NotEnoughCoins(int price, int coins) => new(451, $"{price} coins are needed, and {coins} are there");
    public static Refusal NotEnoughGems(int price, int gems) => new(452, $"{price} gems are needed, and {gems} are there");
    public static Refusal NotFound(string what) => new(453, $"there is no {what}");
    public static Refusal NotAllowed(string why) => new(454, why);
    public static Refusal WrongArguments(string why) => new(ServiceError.WrongArguments, why);
}
