using System.Diagnostics;
using Game.App.Saves;
using Forge.World;

namespace Forge.Commands;

/// <summary>Lets another process play and save one career, kills it while it saves, and starts it again.
/// Each time it must open the last confirmed state or a newer one, and go on like a career that was never stopped.</summary>
sealed class Kills : Command
{
    const string Opened = "opened", Saving = "saving", Saved = "saved";
    const int MostSavesBeforeKill = 4;

    /// <summary>The fingerprints of the career that is never stopped, step by step.</summary>
    readonly List<string> undisturbed = [];
    int confirmed = -1;
    int saveMilliseconds = 30;

    public override string Name => "kills";
    public override string Options => "COUNT [--seed N] [--victim FOLDER]";
    public override string What =>
        "kills a process while it saves a career, again and again, and fails when anything is lost; with --victim it is that process";

    public override int Run(Arguments arguments)
    {
        GameContent.Read();
        var seed = arguments.Number("seed", 1);
        Dice.Seed(seed);
        if (arguments.Text("victim") is { } folder) PlayUntilKilled(folder);

        using var data = new TemporaryData();
        HiddenCareer.Start();
        undisturbed.Add(HiddenCareer.Fingerprint());
        var victimsData = Path.Combine(data.Folder, "victim");
        var rounds = arguments.Count(200);
        var halfWritten = 0;
        for (var round = 1; round <= rounds; round++)
        {
            Kill(seed, victimsData);
            if (Directory.EnumerateFiles(victimsData, "*.next", SearchOption.AllDirectories).Any()) halfWritten++;
        }
        Console.WriteLine($"{rounds} kills, {halfWritten} with files half written. Nothing was lost in {confirmed} steps, "
            + $"up to season {HiddenCareer.Season.AñoActual}, and every result was that of a career without a stop.");
        return 0;
    }

    void Kill(int seed, string folder)
    {
        string[] command = [typeof(Kills).Assembly.Location, Name, "--seed", $"{seed}", "--victim", folder];
        using var victim = Process.Start(new ProcessStartInfo("dotnet", command) { RedirectStandardOutput = true })!;
        List<string> said;
        try
        {
            said = ListenUntilSave(victim, Dice.Whole(1, MostSavesBeforeKill + 1));
            victim.WaitForExit(Dice.Whole(0, saveMilliseconds));
        }
        finally { victim.Kill(); }
        victim.WaitForExit();
        said.AddRange(victim.StandardOutput.ReadToEnd().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries));
        foreach (var line in said) Check(line);
    }

    static List<string> ListenUntilSave(Process victim, int saves)
    {
        var said = new List<string>();
        while (said.Count(line => line.StartsWith(Saving)) < saves)
            said.Add(victim.StandardOutput.ReadLine()
                ?? throw new ContentException($"the career has ended by itself: {said.LastOrDefault()}"));
        return said;
    }

    void Check(string line)
    {
        switch (line.Split(' '))
        {
            case [Saving, var fingerprint]:
                if (StepOf(fingerprint) != confirmed + 1) throw new ContentException($"after step {confirmed} the career went another way");
                break;
            case [Saved, var milliseconds]:
                confirmed++;
                saveMilliseconds = int.Parse(milliseconds);
                break;
            case [Opened, var fingerprint]:
                if (StepOf(fingerprint) < confirmed) throw new ContentException($"step {confirmed} was confirmed, and did not open again");
                confirmed = StepOf(fingerprint);
                break;
            default: throw new ContentException($"after step {confirmed}: {line}");
        }
    }

    /// <summary>-1 for a state that the career never has.</summary>
    int StepOf(string fingerprint)
    {
        while (undisturbed.Count <= confirmed + 1)
        {
            HiddenCareer.Step();
            undisturbed.Add(HiddenCareer.Fingerprint());
        }
        return undisturbed.IndexOf(fingerprint);
    }

    static void PlayUntilKilled(string folder)
    {
        Storage.Folder = folder;
        // Even a career that the copies bring back counts as a fault: a stop must damage no file.
        Log.Written += line =>
        {
            if (line.Level == LogLevel.Error || line.Tag == "SUPPORT") Console.WriteLine(line.ToString().ReplaceLineEndings(" "));
        };
        HiddenCareer.SignUp();
        if (DataManager.Instance.HasSavedData()) HiddenCareer.Manager.InitCurrentTemporada();
        else HiddenCareer.Manager.CreateTemporada();
        SaveQueue.Finish();
        Console.WriteLine($"{Opened} {HiddenCareer.Fingerprint()}");
        while (true)
        {
            HiddenCareer.Step();
            var fingerprint = HiddenCareer.Fingerprint();
            var save = HiddenCareer.Manager.Run(HiddenCareer.Manager.SaveData());
            Console.WriteLine($"{Saving} {fingerprint}");
            var watch = Stopwatch.StartNew();
            HiddenCareer.Await(save);
            Console.WriteLine($"{Saved} {watch.ElapsedMilliseconds}");
        }
    }
}
