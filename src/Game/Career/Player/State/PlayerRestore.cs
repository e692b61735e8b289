using Game.App.Saves;

namespace Game.Career.Player;

/// <summary>Fills the player from another source than the account.</summary>
static class PlayerRestore
{
    const string LogTag = "JSON";

    /// <summary>What a beginner has: content/tuning/Data_PlayerStats.json.</summary>
    sealed record FirstStats(int EnergyPieces, int Level, int Experience, int Coins, int Gems);

    public static void AsBeginner(PlayerMNG player)
    {
        Debugger.Log(LogTag, "Creando datos iniciales del player.");
        var first = Tuning.Load<FirstStats>("Data_PlayerStats");
        player.CurEnergyPieces = first.EnergyPieces;
        Fill(player, first.Level, first.Experience, first.Coins, first.Gems, StatusPlayer.InitialBonus);
        player.PlayerStatsLoaded = true;
        player.SaveData();
    }

    /// <summary>Takes level, experience and money.</summary>
    public static void FromPublicProfile(PlayerMNG player)
    {
        player.OnUserProfileDataLoadedCallback -= player.RestoreCloudSave;
        Debugger.Log(LogTag, "Cargando datos del player con la informacion de PlayFab...");
        var profile = player.UserProfileData;
        Fill(player, profile.Level, profile.Experience, profile.Coins, profile.Gems, StatusPlayer.Normal);
        player.EnergyDataUpdated();
        player.ExperienceDataUpdated();
        player.CoinsUpdated();
        player.CorruptedData = false;
        player.SaveData();
        player.OnPlayerDataRestoredCallback.Raise();
    }

    /// <summary>Deletes the file in which old versions kept the player.</summary>
    public static void DeleteOldFile()
    {
        if (SaveFile.OfProfile("PlayerStats.txt").Path is var path && File.Exists(path)) Storage.Delete(path);
    }

    static void Fill(PlayerMNG player, int level, int experience, int coins, int gems, StatusPlayer status) =>
        player.Init(level, experience, PlayerMNG.ExperienceOf(level), coins, gems, player.getStrength, status,
            fixturesToNegotiation: 0, negotiationRetries: 0, player.BestCompetitionValue);
}
