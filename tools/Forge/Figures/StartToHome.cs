using Game.Testing;

namespace Forge.Figures;

sealed class StartToHome : Figure
{
    const int Seasons = 10;

    public override string Name => "start: to Home with a career ten seasons old, and closing again";
    public override string Budget => "3 s";

    public override string Measure()
    {
        using var journey = new Journey();
        using (var career = new CareerTry())
        {
            for (var season = 0; season < Seasons; season++)
            {
                career.SkipMatchdays(int.MaxValue);
                career.Restart();
            }
            career.CopyTo(journey.Data);
        }
        return $"{Median(() => Start(journey), times: 3) / 1000:0.00} s";
    }

    static void Start(Journey journey)
    {
        if (journey.Play("expect Button_Play\nquit", "--size 540x960") != 0) throw new ContentException(journey.Errors);
    }
}
