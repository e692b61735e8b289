using Game.Testing;

namespace Forge.Figures;

sealed class StartToHome : Figure
{
    const int Seasons = 10;
    /// <summary>On the real clock, as for a player. Home can be used once the splash has faded from over it.</summary>
    const string Script = """
        live
        expect Button_Play
        gone SplashScreen
        quit
        """;

    public override string Name => "start: to a usable Home with a career ten seasons old, and closing again";
    public override string Budget => "3 s";

    public override string Measure()
    {
        using var journey = new Journey();
        using (var career = new CareerTry())
        {
            for (var season = 0; season < Seasons; season++)
            {
                career.SkipMatchdays(int.MaxValue);
                SeasonChange.Begin();
                career.Restart();
            }
            career.CopyTo(journey.Data);
        }
        return $"{Median(() => Start(journey), times: 3) / 1000:0.00} s";
    }

    static void Start(Journey journey)
    {
        if (journey.Play(Script, "--size 540x960") != 0) throw new ContentException(journey.Errors);
    }
}
