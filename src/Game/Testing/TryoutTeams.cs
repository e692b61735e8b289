namespace Game.Testing;

/// <summary>Two teams for plays that belong to no match.</summary>
public static class TryoutTeams
{
    static readonly SKColorF red = new SKColor(0xD3, 0x20, 0x2B), navy = new SKColor(0x14, 0x22, 0x4D), white = SKColors.White;
    static readonly SKColorF yellow = new SKColor(0xFF, 0xD5, 0x21), blue = new SKColor(0x1E, 0x4B, 0xB8);
    static readonly int[] numbers = [2, 3, 4, 5, 6, 8, 7, 11, 9, 14];

    public static SCSequenceConfig Dress(SCSequenceConfig play)
    {
        MaterialConfigurer.Instance.RenderNameTexture(SCPublicParams.Instance.PLAYER_NAME, "Marsh", 10);
        return WithTeams(play);
    }

    static SCSequenceConfig WithTeams(SCSequenceConfig play) => play with
    {
        friendShirtColor1 = red,
        friendShirtColor2 = white,
        friendPantsColor = navy,
        friendClothesType = SCTypes.TipoEquipacion.RayasVerticales,
        enemyShirtColor1 = yellow,
        enemyShirtColor2 = blue,
        enemyPantsColor = blue,
        enemyClothesType = SCTypes.TipoEquipacion.Lisa,
        goalKeeperColor = MaterialConfigurer.Instance.EnemyGoalkeeperColor,
        friendShield = 3,
        enemyShield = 14,
        PlayerTeamAspectId = 3,
        EnemyTeamAspectId = 14,
        PlayerAgentAspect = AgentModelConfig.Instance.AgentAspects[0],
        PlayerTeamNames = ["Okafor", "Lindqvist", "Moreau", "Tanaka", "Ferreira", "Kovač", "Núñez", "Haddad", "O'Neill", "Papadopoulos"],
        OpponentTeamNames = ["Weber", "Costa", "Mbeki", "Novak", "Yilmaz", "Rossi", "Park", "Dubois", "Silva", "Van der Berg"],
        PlayerTeamNumbers = numbers,
        OpponentTeamNumbers = numbers,
    };
}
