using Game.App.Saves;

namespace Game.Career.Player;

/// <summary>Takes the player from somewhere else than the account.</summary>
partial class PlayerMNG
{
    /// <summary>What a beginner has: content/tuning/Data_PlayerStats.json.</summary>
    sealed record FirstStats(int EnergyPieces, int Level, int Experience, int Coins, int Gems);

    public static StatusPlayer ParseStatusPlayer(string? status) =>
        status == nameof(StatusPlayer.InitialBonus) ? StatusPlayer.InitialBonus : StatusPlayer.Normal;

    /// <summary>Deletes the file in which old versions kept him.</summary>
    public void ResetData()
    {
        if (SaveFile.OfProfile("PlayerStats.txt").Path is var path && File.Exists(path)) File.Delete(path);
    }

    public void InitPlayerData()
    {
        Debugger.Log("JSON", "Creando datos iniciales del player.");
        var first = Tuning.Load<FirstStats>("Data_PlayerStats");
        CurEnergyPieces = first.EnergyPieces;
        Init(first.Level, first.Experience, ExperienceOf(first.Level), first.Coins, first.Gems, getStrength, StatusPlayer.InitialBonus,
            fixturesToNegotiation: 0, negotiationRetries: 0, bestCompetitionValue);
        PlayerStatsLoaded = true;
        SaveData();
    }

    /// <summary>Takes over what an old save file holds.</summary>
    public void Init(int level, int experience, int maxExperience, int coins, int gems, int strength, StatusPlayer status,
        int fixturesToNegotiation, int negotiationRetries, int bestCompetition)
    {
        (Level, CurExp, MaxExp, getCoins, Gems, getStrength, getStatus) = (level, experience, maxExperience, coins, gems, strength, status);
        (FixturesNegotiationRemaining, NegotiationRetriesRemaining) = (fixturesToNegotiation, negotiationRetries);
        bestCompetitionValue = bestCompetition;
        PlayerDataUpdated();
    }

    /// <summary>Takes level, experience and money from the public profile.</summary>
    public void RestoreCloudSave()
    {
        OnUserProfileDataLoadedCallback -= RestoreCloudSave;
        Debugger.Log("JSON", "Cargando datos del player con la informacion de PlayFab...");
        var profile = UserProfileData;
        Init(profile.Level, profile.Experience, ExperienceOf(profile.Level), profile.Coins, profile.Gems, getStrength, StatusPlayer.Normal,
            fixturesToNegotiation: 0, negotiationRetries: 0, bestCompetitionValue);
        EnergyDataUpdated();
        ExperienceDataUpdated();
        CoinsUpdated();
        CorruptedData = false;
        SaveData();
        OnPlayerDataRestoredCallback.Raise();
    }
}
