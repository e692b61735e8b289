namespace Game.App;

/// <summary>The career that the account may hold when this device has none.</summary>
static class StoredCareer
{
    static PlayfabManager Account => PlayfabManager.Instance;

    /// <param name="onUnknown">The service has not said. A new career would then wipe one that may be there.</param>
    public static void LookFor(Action onNone, Action onFound, Action onUnknown)
    {
        Account.CheckIfUserExists(answer =>
        {
            if (answer == AccountCheck.Unknown) onUnknown();
            else if (answer == AccountCheck.Missing || Settings.Get(ZVGameManager.PPrefResetProfile, 0) != 0)
                None("no tenemos perfil en Playfab o lo tenemos pero hemos reseteado el perfil manualmente.");
            else Account.Login(ReadData);
        });

        void ReadData() => Account.GetReadOnlyUserData(data =>
        {
            if (data.ContainsKey(PlayerMNG.PlayfabCompetitionID)) ReadTutorial();
            else None("tenemos perfil en playfab pero no tenemos datos en el perfil");
        }, () => Account.OfferRetry(ReadData));

        void ReadTutorial() => Account.IsTutorialCompleted(completed =>
        {
            if (completed == 1) onFound();
            else None("el usuario no ha completado el tutorial.");
        }, () => Account.OfferRetry(ReadTutorial));

        void None(string reason)
        {
            Debugger.Log("GAME_MANAGER", $"Iniciamos nueva carrera porque {reason}");
            onNone();
        }
    }

    /// <summary>Puts it into this device's list of careers.</summary>
    public static void Restore(Action then) => Account.GetProfileData(answer =>
    {
        var stored = answer.ProfileData!;
        CareerLoader.Select(stored.Name, stored.NationID, stored.TeamID, stored.ConvocadoSeleccion, stored.TShirtNumber, stored.Age);
        CareerLoader.AddToProfiles();
        then();
    }, () => Account.OfferRetry(() => Restore(then)));
}
