using System.Diagnostics;
using System.Globalization;
using Game.App.Saves;

namespace Tests.Career;

/// <summary>A career in its second season, with all six files and their copies on the disk.</summary>
public sealed class SaveTests : IDisposable
{
    const string Restored = "RESTAURADAS COPIAS DE SEGURIDAD", Failed = "HA FALLADO LA COPIA DE SEGURIDAD";

    readonly CareerGame career = CareerGame.Start();
    readonly string saved;

    public SaveTests()
    {
        CareerGame.PlaySeason();
        CareerGame.Manager.AddPlayerAward(PlayerAward.POTY_Young);
        CareerGame.Manager.StartNextSeason();
        CareerGame.Play(12);
        CareerGame.World.ClubCareerStats.UpdateStatistics(3, 9, 1, PlayerMatchState.StartingPlayer, 7.25f, ResultType.Victory, 30, 40);
        CareerGame.World.SavePlayerCareerStats();
        career.Save();
        saved = Everything();
    }

    public void Dispose() => career.Dispose();

    public static TheoryData<string> Files => [.. CareerFile.All.Select(file => file.Name)];

    static string PathOf(string name) => Storage.PathOf($"0/{name}");

    static string Everything()
    {
        var world = CareerGame.World;
        var history = world.SeasonsHistory.Values.SelectMany(entries => entries).Select(JsonSerializer.SerializeCompetitionHistory);
        var awards = SaveNode.List(world.PlayerAwards.Values.SelectMany(won => won).Select(award => (int)award));
        return $"{CareerGame.Snapshot()}{SaveNode.List(history)}{awards}{JsonSerializer.SerializeStatistics(world.ClubCareerStats)}";
    }

    /// <summary>As after a new start of the game: a fresh world, other chance, and nothing known of the player's past.</summary>
    static void Load()
    {
        Dice.Seed(99);
        CareerGame.World.LoadAllCSVData();
        CareerGame.World.SeasonsHistory.Clear();
        CareerGame.World.PlayerAwards.Clear();
        CareerGame.World.ClubCareerStats.Goals = 0;
        CareerGame.Manager.InitCurrentTemporada();
    }

    static byte[] Cut(string name, float share = 0.5f)
    {
        var whole = File.ReadAllBytes(PathOf(name));
        var left = whole[..(int)(whole.Length * share)];
        File.WriteAllBytes(PathOf(name), left);
        return left;
    }

    static string PlayOn()
    {
        CareerGame.PlaySeason();
        CareerGame.Season.PrepararSiguienteTemporada();
        CareerGame.Play(20);
        return Everything();
    }

    [Fact]
    public void A_loaded_career_goes_on_exactly_as_it_would_have_without_the_stop()
    {
        var files = FilesNow();
        var withoutStop = PlayOn();
        PutBack(files);
        Load();

        Assert.Equal(saved, Everything());
        Assert.Equal(withoutStop, PlayOn());
        Assert.Empty(career.Lines("SUPPORT"));
    }

    [Fact]
    public void Loading_and_saving_on_a_Spanish_desktop_gives_the_same_bytes()
    {
        var before = CareerFile.All.Select(file => File.ReadAllBytes(PathOf(file.Name))).ToList();
        var usual = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = Cultures.Spanish;
        try
        {
            Load();
            CareerGame.World.SaveRecords();
            CareerGame.World.IsEquiposDirty = true;
            career.Save();
        }
        finally { CultureInfo.CurrentCulture = usual; }

        Assert.Equal(before, CareerFile.All.Select(file => File.ReadAllBytes(PathOf(file.Name))));
        Assert.Equal(before, CareerFile.All.Select(file => File.ReadAllBytes(PathOf(file.Copy))));
        Assert.StartsWith("[ {\"TipoCompeticion\":\"", File.ReadAllText(PathOf("Competiciones.txt")));
        Assert.DoesNotContain('{', File.ReadAllText(PathOf("Temporada.txt")));
        Assert.Contains(CareerGame.World.Equipos.Values, team => team is Equipo { IsChallengeTeam: true });
    }

    [Theory, MemberData(nameof(Files))]
    public void A_file_that_is_cut_is_reported_and_kept_aside_and_the_copies_bring_the_career_back(string name)
    {
        float[] shares = [0, 0.5f, 0.9f];
        foreach (var (round, share) in shares.Index())
        {
            var left = Cut(name, share);
            Load();

            Assert.Equal(saved, Everything());
            Assert.Equal(left, File.ReadAllBytes(PathOf($"damaged{round + 1}/{name}")));
        }
        Assert.Equal(shares.Length, career.Lines("SUPPORT").Count(mail => mail.StartsWith(Restored)));
        Assert.Contains(career.Lines("JSON"), line => line.Contains($"{name}:1: "));
    }

    [Theory, MemberData(nameof(Files))]
    public void A_file_that_is_missing_brings_its_copy(string name)
    {
        File.Delete(PathOf(name));
        Load();

        Assert.Equal(saved, Everything());
        Assert.True(File.Exists(PathOf(name)));
    }

    [Fact]
    public void A_file_that_cannot_be_opened_brings_its_copy()
    {
        using var other = File.Open(PathOf("Temporada.txt"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        career.AllowErrors();
        Load();

        Assert.Equal(saved, Everything());
    }

    [Fact]
    public void Where_nothing_can_be_written_the_career_loads_from_its_copies()
    {
        career.AllowErrors();
        Cut("Temporada.txt");
        File.WriteAllText(PathOf("damaged1"), "");
        var obstacle = Directory.CreateDirectory(PathOf("Equipos.txt.next"));
        Load();
        Assert.Equal(saved, Everything());

        obstacle.Delete();
        career.Save();
        Assert.Equal(File.ReadAllBytes(PathOf("Temporada.txt_bkp")), File.ReadAllBytes(PathOf("Temporada.txt")));
    }

    [Fact]
    public void An_older_season_beside_newer_competitions_brings_the_copies()
    {
        var older = File.ReadAllBytes(PathOf("Temporada.txt"));
        CareerGame.Play(1);
        career.Save();
        var newest = Everything();
        File.WriteAllBytes(PathOf("Temporada.txt"), older);
        Load();

        Assert.Equal(newest, Everything());
    }

    [Fact]
    public void The_settings_are_written_with_the_career()
    {
        Settings.Set("MORAL_0", 0.75f);
        career.Save();
        Settings.Open(Settings.File);

        Assert.Equal(0.75f, Settings.Get("MORAL_0", 0f));
    }

    [Fact]
    public void The_player_is_told_once_that_his_career_is_not_saved()
    {
        career.AllowErrors();
        var popups = ZVPopUpMNG.InstanceOrNone ?? Scenes.Active.Add(new SceneObject("Popups")).Add<ZVPopUpMNG>();
        Directory.CreateDirectory(PathOf("Temporada.txt.next"));
        career.Save();
        career.Save();
        career.Frames(30);

        Assert.NotNull(Sight.PlaceOf(Texts.Get("K_SaveFailed")));
        popups.DismissPopUp();
        Assert.False(popups.ThereIsAnActivePopup);
    }

    /// <summary>The competitions are plain text, where a changed letter of a name cannot be told from the truth.</summary>
    [Theory, MemberData(nameof(Files))]
    public void A_flipped_bit_never_costs_the_career(string name)
    {
        var isPlain = name == CareerFile.Competitions.Name;
        var whole = File.ReadAllBytes(PathOf(name));
        var files = FilesNow();
        var flips = isPlain ? 15 : 3;
        for (var flip = 0; flip < flips; flip++)
        {
            var damaged = whole.ToArray();
            damaged[(whole.Length - 4) * flip / flips + flip % 3] ^= (byte)(1 << flip % 7);
            File.WriteAllBytes(PathOf(name), damaged);
            Load();

            if (!isPlain) Assert.Equal(saved, Everything());
            Assert.Equal(2, CareerGame.Season.AñoActual);
            if (isPlain) CareerGame.PlaySeason();
            PutBack(files);
        }
    }

    [Theory]
    [InlineData(true, false, 30)]
    [InlineData(true, true, -1)]
    [InlineData(false, false, -1)]
    public void A_season_of_an_older_version_tells_how_it_ended_if_he_has_not_seen_it(bool isOver, bool hasSeenAwards, int told)
    {
        Settings.Set(PlayerPrefKeys.END_SEASON_LAST_COMPETITION, 30);
        var file = new SaveNode { ["AñoActual"] = 2, ["TemporadaJugadorFinalizada"] = isOver, ["IsSquadNamed"] = hasSeenAwards };
        Assert.Equal(told, SeasonRecords.ReadSeason(file).UnseenEnd);
    }

    [Fact]
    public void A_result_that_disagrees_with_its_table_brings_the_copies()
    {
        var text = File.ReadAllText(PathOf("Competiciones.txt"));
        File.WriteAllText(PathOf("Competiciones.txt"), text.Replace("\"Puntos\":\"12\"", "\"Puntos\":\"72\""));
        Load();

        Assert.Equal(saved, Everything());
        Assert.Single(career.Lines("SUPPORT"));
    }

    [Fact]
    public void When_the_copy_is_damaged_too_a_new_season_begins_and_the_past_and_the_bad_files_stay()
    {
        var left = Cut("Temporada.txt");
        Cut("Temporada.txt_bkp");
        Load();
        career.Save();
        career.Frames(30);

        Assert.Contains(PathOf("damaged1"), Sight.Describe().Replace("[-]", ""));
        Assert.Equal((1, 3), (CareerGame.Season.AñoActual, CareerGame.World.ClubCareerStats.Goals));
        Assert.StartsWith(Failed, Assert.Single(career.Lines("SUPPORT")));
        Assert.Equal(left, File.ReadAllBytes(PathOf("damaged1/Temporada.txt")));
        Assert.True(File.Exists(PathOf("damaged1/Temporada.txt_bkp")));
        Load();
        Assert.Single(career.Lines("SUPPORT"));
    }

    [Fact]
    public void Awards_that_are_lost_for_good_cost_neither_the_season_nor_the_next_start()
    {
        var season = CareerGame.Snapshot();
        Cut("PlayerAwards.txt");
        File.Delete(PathOf("PlayerAwards.txt_bkp"));
        Cut("Temporada.txt_bkp");
        Load();
        Load();

        Assert.Equal(season, CareerGame.Snapshot());
        Assert.Empty(CareerGame.World.PlayerAwards);
        Assert.Single(career.Lines("SUPPORT"));
    }

    [Fact]
    public void Another_profile_without_files_begins_its_first_season_in_its_own_folder_and_mails_nothing()
    {
        ZVGameManager.Instance.SelectedProfile = 12;
        CareerGame.Manager.InitCurrentTemporada();
        career.Save();

        Assert.Equal(1, CareerGame.Season.AñoActual);
        Assert.Equal(1, CareerGame.Manager.GetFirstDivision()!.JornadaActual);
        Assert.True(File.Exists(Storage.PathOf("12/Temporada.txt_bkp")));
        Assert.Empty(career.Lines("SUPPORT"));
    }

    [Fact]
    public void A_save_that_fails_is_reported_changes_no_file_and_goes_with_the_next()
    {
        career.AllowErrors();
        var before = File.ReadAllBytes(PathOf("Competiciones.txt"));
        var obstacle = Directory.CreateDirectory(PathOf("Temporada.txt.next"));
        CareerGame.Play(1);
        CareerGame.Manager.AddPlayerAward(PlayerAward.POTY_World);
        career.Save();
        career.Frames(5);

        Assert.Single(career.Lines("ERROR"));
        Assert.Equal(before, File.ReadAllBytes(PathOf("Competiciones.txt")));

        obstacle.Delete();
        CareerGame.Play(1);
        career.Save();
        var newest = Everything();
        Load();
        Assert.Equal(newest, Everything());
    }

    [Fact]
    public void A_process_that_is_killed_while_it_saves_loses_nothing()
    {
        var output = Path.GetRelativePath(Content.PathOf("../tests/Game"), AppContext.BaseDirectory);
        var forge = Content.PathOf($"../tools/Forge/{output}/forge.dll");
        using var kills = Process.Start(new ProcessStartInfo("dotnet", [forge, "kills", "3"]) { RedirectStandardError = true })!;
        var faults = kills.StandardError.ReadToEnd();
        kills.WaitForExit();

        Assert.True(kills.ExitCode == 0, faults);
    }

    static Dictionary<string, byte[]> FilesNow() => Directory.GetFiles(PathOf("")).ToDictionary(file => file, File.ReadAllBytes);

    /// <summary>After all that the game still had to write.</summary>
    static void PutBack(Dictionary<string, byte[]> files)
    {
        CareerGame.World.WriteSaves();
        SaveQueue.Finish();
        foreach (var (file, content) in files) File.WriteAllBytes(file, content);
    }
}
