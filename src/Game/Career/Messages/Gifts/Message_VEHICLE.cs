using static Game.Career.Player.RelacionesMNG;

namespace Game.Career.Messages;

/// <summary>The coach or a team-mate has borrowed a vehicle. The richer its owner, the likelier it is wrecked.</summary>
public sealed class Message_VEHICLE(
    MSG_Locations loc, string relationship = "", string text = "", string vehicle = "", bool isBack = false)
    : Message_Extended(MSG_Types.QUESTION_VEHICLE, loc, relationship, text)
{
    const int LendsAbove = 40, Gratitude = 15, Quarrel = -5;

    readonly List<string> posibleCausante = [];

    public string vehicle { get; private set; } = vehicle;
    /// <summary>The vehicle has come back undamaged.</summary>
    public bool IsBack { get; private set; } = isBack;

    public override int CalculatePriority()
    {
        vehicle = LujoMNG.Instance.GetRandomVehiculo();
        if (vehicle == "" || WasShownLast) return priority = 2 * NotDue + Chance();
        var (coach, team) = (Relations.getEntrenadorValue, Relations.getEquipoValue);
        // The coach asks when the team likes the player well, and a team-mate when the coach does.
        if (team > LendsAbove) posibleCausante.Add(COACH);
        if (coach > LendsAbove) posibleCausante.Add(TEAM);
        priority = MessagesPriorities.Message_VEHICLE + Term(coach + team, (0, 200), (0, 50)) + Chance()
            + (posibleCausante.Count == 0 ? NotDue : 0);
        return IsForced ? Forced : priority += Chance();
    }

    public override void Generate()
    {
        if (posibleCausante.Count == 0) return;
        concept = Dice.Pick(posibleCausante);
        IsBack = Dice.Whole(0, 100) - Term(Player.getCoins, (0, 10000), (0, 25)) > 50;
        messageText = Texts.Get(IsBack ? "K_Msg_Lujo_PrestarBien" : "K_Msg_Lujo_PrestarMal")
            .Replace("$causante", Texts.Get(concept == COACH ? "K_Coach" : "K_Comp"))
            .Replace("$vehiculoDecision", Texts.Get($"K_Msg_Prepartido_{vehicle}"));
    }

    public override void Show()
    {
        if (concept == "")
        {
            Report("nobody has borrowed a vehicle: the message is skipped");
            return;
        }
        NoteShown();
        Report($"{concept.ToUpperInvariant()}: {messageText}");
        PopUps.ShowBarPopupOk(messageText, "K_MsgVehicleTitle", Ok, concept, OnPopUpButton).RemoveLocker();
    }

    public override void OnAccept()
    {
        if (locked) return;
        base.OnAccept();
        ChangeRelationship(IsBack ? Gratitude : Quarrel);
        if (!IsBack) LujoMNG.Instance.EliminarVehiculo(vehicle);
        LingerAndFinish(ZVPopUpMNG.SHORT_DURATION);
    }
}
