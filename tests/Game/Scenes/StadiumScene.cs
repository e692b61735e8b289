namespace Tests.Visual;

/// <summary>A walk around the stadium, from where matches, replays and cut scenes look at it.</summary>
sealed class StadiumScene : VisualScene
{
    protected override void Steps()
    {
        Open("Global_Persistant", "NameGen", "FullPitch");
        NameTeams();
        Seconds(1);
        Picture("match view");
        Look("edge of the box", from: new(3, 3, 23), at: new(0, 1.2f, 45));
        Look("from the corner", from: new(31, 2.2f, 40), at: new(24, 3, 54));
        Look("behind the goal", from: new(2, 3.2f, 51), at: new(0, 3, 20));
        Look("to the tunnel", from: new(-22, 1.6f, 4), at: new(-35, 4, 0));
        Look("over the tunnel", from: new(-27, 1.7f, 0), at: new(-35, 2.9f, 0));
        Look("from the tunnel", from: new(-42, 1.6f, 0), at: new(0, 5, 0));
        Look("up to the roof", from: new(0, 1, 10), at: new(-20, 20, 54));
        Look("high above", from: new(20, 75, -85), at: new(0, 0, 0));
        OtherClub("white and black", SKColors.White, SKColors.Black);
        OtherClub("yellow and green", new(250, 210, 30), new(10, 120, 60));
        QualitySystem.Instance.SetQuality(QualitySystem.Quality.VeryLow, QualitySystem.Mode.InGame);
        OtherClub("blue on the slowest machine", new(30, 80, 210), SKColors.White);
        QualitySystem.Instance.SetQuality(QualitySystem.Quality.Ultra, QualitySystem.Mode.InGame);
        Resize(1280, 720);
        Look("wide from the stand", from: new(36, 15, -30), at: new(0, 4, 12));
        Look("wide at the benches", from: new(-25, 1.7f, -9), at: new(-36, 2.5f, -2));
        Look("wide from the air", from: new(70, 55, -75), at: new(0, 0, 0));
        Look("wide at the goal", from: new(-12, 1.4f, 36), at: new(0, 3, 50));
    }

    /// <summary>The board over the tunnel shows who plays.</summary>
    static void NameTeams()
    {
        var clubs = DataManager.Instance.Equipos.Values.OfType<Equipo>().Take(2).ToList();
        MatchINFO.Init(new(clubs[0].ID, clubs[1].ID), null);
        MaterialsMNG.Instance.SetupTShirtsSprites(MatchINFO.Encuentro!);
        NameGen_LS.Instance.OnMatchStart();
    }

    void OtherClub(string name, SKColor first, SKColor second)
    {
        foreach (var material in new[] { "Crowd", "Flags", "Flags2", "SmallFlags", "FlagsCrowd" }.Select(Material.Find))
        {
            material.Set("_ColorA", first);
            material.Set("_ColorB", second);
        }
        Look(name, from: new(-4, 2.8f, 18), at: new(1, 1, 45));
    }

    void Look(string name, Vector3 from, Vector3 at)
    {
        Step($"look {name}");
        var camera = Camera.MainOrNone!.Object;
        camera.Position = from;
        camera.LookAt(at);
        Running.Frames();
        Picture(name);
    }
}
