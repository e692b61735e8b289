namespace Game.Characters;

/// <summary>Names of the footballer model's parts, and the looks that a new career offers.</summary>
public sealed class AgentModelConfig
{
    public const string Asset = "Touchline_AgentModelConfig";

    public string GEOMETRY = "Player:Geometria";
    public string OUTFIT = "Player:Equipacion";
    public string BODY = "Player:CuerpoCompleto";
    public string HEAD_BONE = "Player:Bip001/Player:Bip001_Pelvis/Player:Bip001_Spine/Player:Bip001_Spine1/"
        + "Player:Bip001_Spine2/Player:Bip001_Neck/Player:Bip001_Head";
    public string BOOTS = "Player:Botas";
    public string FAKE_SHADOW = "Player:LowMesh";
    public string[] HAIRS = ["Pelo01", "Pelo02", "Pelo03", "Pelo04", "Pelo05", "Pelo06", "Pelo07", "Pelo08"];
    public string[] FACIAL = ["Barba01", "Barba02", "Bigote01", "Bigote02"];
    public List<AgentStyleAndColor> AgentAspects = [];

    public static AgentModelConfig Instance => Tuning.Load<AgentModelConfig>(Asset);

    public static string GeometryRoot => Instance.GEOMETRY;
    public static string Outfit => Instance.OUTFIT;
    public static string Body => Instance.BODY;
    public static string HeadBone => Instance.HEAD_BONE;
    public static string Boots => Instance.BOOTS;
    public static string FakeShadow => Instance.FAKE_SHADOW;
}
