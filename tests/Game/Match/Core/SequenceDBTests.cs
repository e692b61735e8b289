namespace Tests.Match.Core;

public sealed class SequenceDBTests : IDisposable
{
    readonly TestGame game = new() { AllowsErrors = true };
    readonly string folder = Directory.CreateTempSubdirectory("touchline-plays-").FullName;

    /// <summary>A database with plays named after their kind and difficulty: "Attack 2".</summary>
    SequenceDB Open(params string[] plays)
    {
        using (var database = Database.OpenToWrite(DatabaseFile))
        {
            database.Execute("""
                create table Sequences (Name text, Data text, Type text, Difficulty integer);
                create table Autoplay (Name text, Data text, Type text);
                create table Training (Name text, Data text, Type text)
                """);
            foreach (var play in plays)
                database.Change("insert into Sequences values ($name, $data, $type, $difficulty)", ("name", play), ("data", $"{{{play}}}"),
                    ("type", play.Split(' ')[0]), ("difficulty", int.Parse(play.Split(' ')[1])));
        }
        return Open();
    }

    string DatabaseFile => Path.Combine(folder, SequenceDB.DATABASE_FILE);
    SequenceDB Open() => Scenes.Active.Add(new SceneObject("SequenceDB")).Add(new SequenceDB { File = DatabaseFile });

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_play_comes_back_only_after_all_others_within_the_difficulty()
    {
        var plays = Open("Attack 2", "Attack 3", "Attack 10");
        string Next() => plays.GetSequenceName(SCTypes.SequenceType.Attack, 2, 4);
        Assert.Equal(["Attack 2", "Attack 3"], new[] { Next(), Next() }.Order());
        Assert.NotEqual("Attack 10", Next());
    }

    [Theory]
    [InlineData("Corner 1", "Corner 1")] // easier than asked for
    [InlineData("Corner 7", "Corner 7")] // harder
    [InlineData("Corner 0", "Corner 0")] // nobody said how hard it is
    [InlineData("Attack 3", "Attack 3")] // no corner at all: the match must go on
    public void Without_a_fitting_play_another_one_comes(string there, string expected) =>
        Assert.Equal(expected, Open(there, "Tutorial 5").GetSequenceName(SCTypes.SequenceType.Corner, 5, 6));

    [Fact]
    public void A_name_that_looks_like_a_command_is_only_a_name()
    {
        var plays = Open("Attack 2");
        Assert.Equal("{Attack 2}", plays.GetSequence("x'; drop table Sequences; --"));
        Assert.Equal("{Attack 2}", plays.GetSequence("Attack 2"));
    }

    [Fact]
    public void What_was_shown_is_remembered_over_a_restart()
    {
        var plays = Open("Attack 2", "Attack 3", "Attack 4");
        var shown =
            new[] { plays.GetSequenceName(SCTypes.SequenceType.Attack, 1, 9), plays.GetSequenceName(SCTypes.SequenceType.Attack, 1, 9) };
        plays.SavePlayedSequences();
        plays.Object.DestroyNow();

        var later = Open();
        later.LoadPlayedSequences();
        Assert.DoesNotContain(later.GetSequenceName(SCTypes.SequenceType.Attack, 1, 9), shown);
    }
}
