namespace Game.Career.Competitions;

/// <summary>The classic Elo calculation for two sides and the result of their match:
/// 1 for a victory, 0.5 for a draw, 0 for a defeat.</summary>
public sealed class Rating
{
    public const int KFACTOR = 15;
    public const double WIN = 1, LOOSE = 0, DRAW = 0.5;
    const double Scale = 400;

    (double A, double B) fresh;

    public Rating(double ratingA, double ratingB, double scoreA, double scoreB) => SetNewSettings(ratingA, ratingB, scoreA, scoreB);

    public void SetNewSettings(double ratingA, double ratingB, double scoreA, double scoreB) =>
        fresh = (ratingA + KFACTOR * (scoreA - Expected(ratingA, ratingB)), ratingB + KFACTOR * (scoreB - Expected(ratingB, ratingA)));

    public (double A, double B) GetNewRatings() => fresh;

    static double Expected(double own, double other) => 1 / (1 + Math.Pow(10, (other - own) / Scale));
}
