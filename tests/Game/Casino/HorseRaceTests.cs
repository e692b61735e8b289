namespace Tests.Casino;

public sealed class HorseRaceTests
{
    const float Line = FinishJudge.Line;

    static Caballo[] Field() => [.. Enumerable.Range(1, 6).Select(number => new Caballo("", Dice.Whole(1, 6), 1, 0, number))];

    [Fact]
    public void Ten_thousand_races_end_with_six_places_and_strength_wins_more_often()
    {
        Dice.Seed(1);
        var wins = new int[Caballo.MostStrength + 1];
        for (var race = 0; race < 10_000; race++)
        {
            var horses = Field();
            var places = Run(horses);
            Assert.Equal([1, 2, 3, 4, 5, 6], places.Order());
            wins[horses[places.ToList().IndexOf(1)].Fuerza]++;
        }
        Assert.InRange(wins[1], 100, wins[5] / 2);
    }

    static IReadOnlyList<int> Run(Caballo[] horses)
    {
        const float Step = 1 / 30f, Root = 9;
        var judge = new FinishJudge(horses);
        var noses = CarreraCaballosManager.Starts.Select(start => start - Root).ToArray();
        var paces = horses.Select(horse => horse.ChangesOfPace().GetEnumerator()).ToArray();
        var due = new float[horses.Length];
        for (var time = 0f; time < 30 && !judge.HaveAllCrossed; time += Step)
        {
            for (var i = 0; i < horses.Length; i++)
            {
                if (time >= due[i]) due[i] = paces[i].MoveNext() ? time + paces[i].Current : float.MaxValue;
                noses[i] += horses[i].Velocidad * Step;
            }
            judge.Watch(noses);
        }
        return judge.Places;
    }

    [Fact]
    public void The_last_horse_is_sixth_even_when_it_overtakes_on_the_line()
    {
        var judge = new FinishJudge(Field());
        judge.Watch([Line + 5, Line + 4, Line + 3, Line + 2, Line + 0.01f, Line - 0.01f]);
        Assert.False(judge.HaveAllCrossed);
        judge.Watch([Line + 6, Line + 5, Line + 4, Line + 3, Line + 0.3f, Line + 0.4f]);
        Assert.Equal([1, 2, 3, 4, 5, 6], judge.Places);
        Assert.True(judge.HaveAllCrossed);
    }

    [Fact]
    public void A_dead_heat_of_the_leaders_has_no_winner()
    {
        var judge = new FinishJudge(Field());
        judge.Watch([Line + 5, Line + 5, Line + 3, Line + 2, Line + 2, Line]);
        Assert.Equal([2, 2, 3, 4, 5, 6], judge.Places);
    }

    [Fact]
    public void Every_horse_has_a_name_of_its_own_that_fits_the_table()
    {
        var names = CarreraCaballosManager.NombreCaballos;
        Assert.All(names, name => Assert.InRange(name.Length, 3, 16));
        Assert.Distinct(names);
    }
}
