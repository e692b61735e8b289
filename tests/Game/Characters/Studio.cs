namespace Tests.Characters;

/// <summary>A game with the managers that dress footballers, and a place to stand them in a row before a camera.</summary>
sealed class Studio : IDisposable
{
    public const float MetresApart = 0.85f;

    public Studio()
    {
        Game = new();
        Game.Load("Global_Persistant", "NameGen", "Studio");
    }

    public TestGame Game { get; }
    public List<SceneObject> Row { get; } = [];

    public static MaterialsMNG Kits => MaterialsMNG.Instance;
    public static MaterialConfigurer Configurer => MaterialConfigurer.Instance;
    public static MatchAvatarAspectConfigMNG Looks => MatchAvatarAspectConfigMNG.Instance;

    /// <summary>Adds one to the right of the row. Unless he is turned, he faces the camera.</summary>
    public SceneObject Stand(string model = "FootballerModel", float turn = 0)
    {
        var footballer = Scenes.Root.Find("Studio").Add(new SceneObject($"Footballer{Row.Count}"));
        footballer.Add(new Animator { Machine = MotionLibrary.Machine("simple") });
        footballer.Add(model).Name = "";
        footballer.Position = new(Row.Count * MetresApart, 0, 0);
        footballer.Rotation = Turn.Degrees(0, 180 + turn, 0);
        Row.Add(footballer);
        return footballer;
    }

    /// <summary>Points the camera so that the picture is this many metres high at that place.</summary>
    public void LookAt(Vector3 place, float metres)
    {
        var camera = Scenes.Root.Find<Camera>("Studio/Camera");
        var distance = metres / 2 / MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        camera.Object.Position = place + Vector3.Normalize(new(0, 0.08f, -1)) * distance;
        camera.Object.LookAt(place);
        Game.Frames();
    }

    /// <summary>From head to foot, in a window that is wider than high.</summary>
    public void LookAtRow(int first, int count)
    {
        var middle = new Vector3((first + (count - 1) / 2f) * MetresApart, 0.92f, 0);
        LookAt(middle, metres: Math.Max(2.1f, count * MetresApart * Window.Size.Y / Window.Size.X));
    }

    public static Material SkinOf(SceneObject footballer) => BodyOf(footballer).Materials[MaterialConfigurer.SkinSlot];
    public static Material KitOf(SceneObject footballer) => BodyOf(footballer).Materials[MaterialConfigurer.KitSlot];
    static SkinnedModel BodyOf(SceneObject footballer) => footballer.Find<SkinnedModel>(MaterialConfigurer.BODY_PATH);

    /// <summary>The hair and beard that are on.</summary>
    public static List<SkinnedModel> HairOf(SceneObject footballer) =>
        [.. footballer.Find(AgentModelConfig.HeadBone).All<SkinnedModel>().Where(piece => piece.Object.Active)];

    /// <summary>Puts a club into the world, with grey shorts.</summary>
    public static Equipo Club(int id, string home, string away, SCTypes.TipoEquipacion pattern = SCTypes.TipoEquipacion.Lisa)
    {
        var (first, second) = ColorsOf(home);
        var (awayFirst, awaySecond) = ColorsOf(away);
        var club = new Equipo
        {
            ID = id,
            Nombre = $"Club {id}",
            TipoEquipacion = pattern,
            ColorLocal1 = first,
            ColorLocal2 = second,
            ColorPantalon = SKColors.Gray,
            ColorVisitante1 = awayFirst,
            ColorVisitante2 = awaySecond,
        };
        DataManager.Instance.Equipos[id] = club;
        return club;
    }

    /// <summary>From two names such as "Red White".</summary>
    public static (SKColorF First, SKColorF Second) ColorsOf(string names)
    {
        var colors = names.Split(' ').Select(name => (SKColor)typeof(SKColors).GetField(name)!.GetValue(null)!).ToList();
        return (colors[0], colors[1]);
    }

    /// <summary>Makes a fixture the current one, with the user in one of its teams.</summary>
    public static Encuentro Fixture(int home, int visitors, int users)
    {
        PlayerMNG.Instance.InitializeVars(0, "Marsh", users, 0, false, 10, 16);
        return MatchINFO.Encuentro = new(home, visitors);
    }

    /// <summary>What a texture shows, to compare with another.</summary>
    public static byte[] PixelsOf(Texture? texture)
    {
        var painted = Assert.IsType<PaintedTexture>(texture);
        using var bitmap = new SKBitmap(painted.Width, painted.Height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        painted.Paint(canvas);
        return bitmap.Bytes;
    }

    public void Dispose() => Game.Dispose();
}
