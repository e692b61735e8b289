using System.Globalization;
using System.IO.Compression;
using System.Text.Json.Nodes;
using Game.App.Saves;
using Tests.Career;

namespace Tests.App;

/// <summary>The format of save files. All these tests run in a culture that writes a decimal comma.</summary>
public sealed class SaveFormatTests : IDisposable
{
    readonly CultureInfo usual = CultureInfo.CurrentCulture;
    readonly CareerGame career;

    public SaveFormatTests()
    {
        CultureInfo.CurrentCulture = Cultures.Spanish;
        career = new();
    }

    public void Dispose()
    {
        career.Dispose();
        CultureInfo.CurrentCulture = usual;
    }

    [Fact]
    public void The_text_has_its_exact_form()
    {
        var node = new SaveNode
        {
            ["Año"] = "a \"b\" \\\n",
            ["None"] = SaveNode.List(Array.Empty<int>()),
            ["List"] = SaveNode.List([1 / 3f, 1 / 3.0, -2, true, new SKColorF(0.5f, 0.25f, 1, 0.3f)]),
            ["Date"] = new DateTime(2030, 1, 2, 13, 4, 5, 6),
        };

        Assert.Equal("""
            {"Año":"a \"b\" \\\n", "None":[  ], "List":[ "0.3333333", "0.333333333333333", "-2", "True", "#8040FF" ],
            "Date":"01/02/2030 13:04:05.006"}
            """.ReplaceLineEndings(" "), SaveText.Write(node));
        Assert.Equal(node.ToString(), SaveText.Read(node.ToString()).ToString());
    }

    [Fact]
    public void What_is_written_by_hand_is_read_and_what_is_empty_is_missing()
    {
        var node = SaveText.Read("""{ "Half": "0,5", "Bare": 7, "Point": 75.0, "Empty": "", "Yes": "yes" }""");

        Assert.Equal((0.5f, 7, 0, true), (node["Half"].Single, node["Bare"].Int, node["Point"].Int, node["Yes"].Bool));
        Assert.False(node.Has("Empty"));
        Assert.Equal(0, JsonSerializer.DeserializeStatistics(node["Missing"]).Goals);
        Assert.Throws<FormatException>(() => node["Bare"].Ints);
    }

    [Fact]
    public void A_file_is_read_whatever_the_switch_says_and_a_damaged_one_is_kept_aside()
    {
        var file = SaveFile.OfProfile("Rewards.txt");
        file.Write(new() { ["Quick"] = "1234" });
        Assert.Equal(45, new FileInfo(file.Path).Length);

        ZVGameManager.Instance.Enable_Encryption = false;
        Assert.True(file.TryRead(node => Assert.Equal(1234, node["Quick"].Int)));
        file.Write(new() { ["Quick"] = "5" });
        Assert.Equal("{\"Quick\":\"5\"}\n", File.ReadAllText(file.Path));

        File.WriteAllText(file.Path, Encryption.Encipher("{}", new string('7', 32)));
        Assert.False(file.TryRead(_ => Assert.Fail("nothing can be read under another key")));
        Assert.True(File.Exists($"{file.Path}.damaged1"));
    }

    [Fact]
    public void An_archive_inside_its_folder_holds_the_saves_and_nothing_else()
    {
        foreach (var name in new[] { "Profiles", "0/Lujo.txt", "old.zip" }) Storage.WriteText(name, name);
        CompressionTools.CompressFolderZip(Storage.Folder, Storage.PathOf("all.zip"));
        Storage.WriteText("0/Lujo.txt", "changed");
        CompressionTools.ExtractZip(Storage.PathOf("all.zip"), Storage.Folder);

        using var zip = ZipFile.OpenRead(Storage.PathOf("all.zip"));
        Assert.Equal(["0/Lujo.txt", "Profiles"], zip.Entries.Select(entry => entry.FullName));
        Assert.Equal("0/Lujo.txt", Storage.ReadText("0/Lujo.txt"));
    }

    [Theory]
    [InlineData("../settings.json", false)]
    [InlineData("..\\data2\\file", false)]
    [InlineData("/elsewhere/file", false)]
    [InlineData("0/Lujo.txt", true)]
    public void An_archive_that_leaves_the_folder_or_is_damaged_replaces_nothing(string entry, bool isDamaged)
    {
        Storage.WriteText("Profiles", "mine");
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var name in new[] { "Profiles", entry })
            {
                using var content = zip.CreateEntry(name, CompressionLevel.NoCompression).Open();
                content.Write("theirs"u8);
            }
        var archive = bytes.ToArray();
        if (isDamaged) archive[archive.AsSpan().LastIndexOf("theirs"u8)] ^= 1;
        Storage.WriteSafely(Storage.PathOf("in.zip"), archive);

        Assert.Throws<InvalidDataException>(() => CompressionTools.ExtractZip(Storage.PathOf("in.zip"), Storage.Folder));
        Assert.Equal("mine", Storage.ReadText("Profiles"));
    }

    [Fact]
    public void Keys_carry_the_careers_number_and_any_careers_values_can_be_deleted()
    {
        ZVGameManager.Instance.SelectedProfile = 2;
        string[] keys = [PlayerPrefKeys.MORAL, PlayerPrefKeys.FIRST_TRAINING, PlayerPrefKeys.CHALLENGE_GOALS, "MORAL_12"];
        Assert.Equal(["MORAL_2", "FIRST_TRAINING_2_", "CHALLENGE_GOALS2"], keys[..3]);
        foreach (var key in keys) Settings.Set(key, 1);

        ZVGameManager.Instance.SelectedProfile = 12;
        PlayerPrefKeys.DeleteProfilePlayerPrefs(2);
        Assert.Equal(["CHALLENGE_GOALS2", "MORAL_12"], keys.Where(Settings.Has));
    }

    [Fact]
    public void Exported_settings_come_back_with_their_types_and_a_password_is_in_neither_place()
    {
        ProfileManager.Instance.Profiles[1] = new();
        Settings.Set("MORAL_1", 0.5f);
        Settings.Set("SETTINGS_QUALITY_SLIDER", 2);
        Settings.Set("API_USER_PASSWD", "secret");
        CareerGame.World.SavePlayerPrefs();
        Assert.Equal("secret", Credentials.Get("API_USER_PASSWD"));
        Assert.DoesNotContain("secret", File.ReadAllText(Settings.File));

        Settings.DeleteAll();
        Storage.WriteText("0/PlayerPrefs.txt", Storage.ReadText("PlayerPrefs.txt")!);
        CareerGame.World.LoadPlayerPrefs();
        Assert.Equal((0.5f, 2), (Settings.Get("MORAL_1", 0f), Settings.Get("SETTINGS_QUALITY_SLIDER", 0)));
        Assert.Equal("True", Settings.Get(PlayerPrefKeys.SETTINGS_MEASUREMENT_UNIT, ""));
        Assert.False(Settings.Has("API_USER_PASSWD"));
        Assert.Equal("secret", Credentials.Get("API_USER_PASSWD"));
    }

    [Fact]
    public void Only_reminders_of_other_careers_that_are_still_to_come_are_loaded()
    {
        foreach (var profile in new[] { 0, 1 })
        {
            ProfileManager.Instance.Profiles[profile] = new();
            ZVGameManager.Instance.SelectedProfile = profile;
            CareerGame.World.SaveProfileNotifications(profile,
                [new("soon", "", "", Clock.Now.AddHours(1)), new($"later {profile}", "", "", Clock.Now.AddHours(3))]);
        }
        Clock.Now = Clock.Now.AddHours(2);
        CareerGame.World.LoadSavedNotifications(currentProfile: 0);

        Assert.Equal("later 1", Assert.Single(CareerGame.World.SavedProfilesNotifications).Text);
    }

    [Fact]
    public void Luxury_is_found_by_the_keys_of_its_place_also_behind_an_item_that_is_sold_no_more()
    {
        const string Saved = """[ {"Name0":"Gone", "durRest0":"3"}, {"Name1":"Car", "durRest1":"5"}, {"Name2":"Pool", "durRest2":"0"} ]""";
        ShopMNG.Instance.GetLuxury().Clear();
        foreach (var name in new[] { "Pool", "Car" }) ShopMNG.Instance.GetLuxury()[name] = new() { Name = name };
        JsonSerializer.DeserializeLujo(SaveText.Read(Saved));

        Assert.Equal("""[ {"Name0":"Pool", "durRest0":"0"}, {"Name1":"Car", "durRest1":"5", "Owned":"true"} ]""",
            JsonSerializer.SerializeLujos(LujoMNG.Instance).ToString());
    }

    [Fact]
    public void The_small_documents_come_back_as_they_were()
    {
        ComesBack("""
            {"ID":"3", "Name":"Iñaki", "NationID":"175", "TeamID":"9", "CompetitionID":"8", "ConvocadoSeleccion":"True", "TShirt":"7",
            "Age":"19", "PFID":"AB", "Friendcode":""}
            """, node => JsonSerializer.SerializeProfile(JsonSerializer.DeserializeProfile(node)));
        ComesBack("""
            {"BaseSalary":"1", "CurrentSalary":"2", "CurrentGoalBonus":"3", "CurrentAssistsBonus":"4", "MaxSalaryMultiplier":"1.25",
            "AppliedBalanceMultiplier":"true"}
            """, node => JsonSerializer.SerializeContract(JsonSerializer.DeserializeContract(node)));
        ComesBack("""
            {"PlayerEquipment":{"EquippedBoots":"", "EquippedTrainer":"", "EquippedAgent":"", "EquippedAttackTactic":"",
            "EquippedDefenseTactic":""}, "PlayerCards":[ {"CardID":"Boots_Common_01", "CardLevel":"3", "CardsAmount":"4", "Seen":"True"} ]}
            """, node =>
        {
            JsonSerializer.DeserializePlayerInventory(node);
            return JsonSerializer.SerializePlayerInventory();
        });
        ComesBack("""
            {"LastPurchaseDate":"08/01/2030 12:00:00.000", "BuyableCards":[ {"CardID":"Boots_Common_01"} ],
            "PurchasedProducts":[ {"ItemID":"Boots_Common_01", "PurchaseCount":"2"} ]}
            """, node =>
        {
            JsonSerializer.DeserializeDailyPurchases(node);
            return JsonSerializer.SerializeDailyPurchases(ShopMNG.Instance.GetCurrentDailyPurchases());
        });

        ComesBack("""
            {"Potencia":"21.5", "Tecnica":"22", "TirosLibres":"23", "Speed":"24", "Fight":"25", "lJorPotencia":"1", "lJorTecnica":"2",
            "lJorTirosLibres":"3", "EntrenamientosMax":"4"}
            """, node =>
        {
            JsonSerializer.DeserializeAbility(node);
            return JsonSerializer.SerializeHabilidades(SkillsMNG.Instance);
        });
        PlayerMNG.Instance.SetEnergyWithoutSave(30);
        ComesBack("""{"Energy":"100", "EnergyPieces":"7"}""", node =>
        {
            JsonSerializer.DeserializePlayerEnergy(node);
            return JsonSerializer.SerializePlayerEnergy(PlayerMNG.Instance);
        });

        static void ComesBack(string text, Func<SaveNode, SaveNode> readAndWrite)
        {
            var (before, after) = (JsonNode.Parse(text)!, JsonNode.Parse(readAndWrite(SaveText.Read(text)).ToString())!);
            DropNew(before, after);
            Assert.Equal(before.ToJsonString(), after.ToJsonString());
        }

        // Later versions may keep more.
        static void DropNew(JsonNode? before, JsonNode? after)
        {
            if (before is not JsonObject old || after is not JsonObject now) return;
            foreach (var name in now.Select(value => value.Key).Where(name => !old.ContainsKey(name)).ToList()) now.Remove(name);
            foreach (var (name, value) in old) DropNew(value, now[name]);
        }
    }

    [Fact]
    public void An_achievement_with_a_list_too_long_is_reported_and_keeps_it()
    {
        var achievement = JsonSerializer.DeserializeAchievement(SaveText.Read("""
            {"ID":4, "Type":"Goals", "MaxSteps":1, "Steps":[5], "ExpReward":[1], "CoinReward":[2.5, 3],
            "EnergyReward":[0], "GemsReward":[0]}
            """));

        Assert.Equal([2.5f, 3], achievement!.CoinReward);
        Assert.EndsWith("4 MAXSTEPS (1) DIFERENTE A LISTA DE COIN REWARDS (2)", Assert.Single(career.Lines("ARCHIVEMENT")));
    }
}
