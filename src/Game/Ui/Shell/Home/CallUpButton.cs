namespace Game.Ui.Shell;

/// <summary>The play button's colour and arrow say whether the coach picks the player.</summary>
public sealed class CallUpButton : Component
{
    /// <summary>Why he is picked or not. Each has a text whose key is made of its name.</summary>
    public enum Reasons { TopForm, PoorForm, CoachNotSatisfied, LowEnergy }

    public Reasons Reason { get; private set; }

    public void Show(int status)
    {
        var isTired = PlayerMNG.Instance.getEnergyPieces() < PlayerMNG.PiecesForAMatch;
        Reason = status switch
        {
            CallUp.Starter => Reasons.TopForm,
            CallUp.Substitute when PlayerMNG.Instance.GetForzarSustituto => Reasons.PoorForm,
            CallUp.Substitute => isTired && !CallUp.IsCoachUnhappy ? Reasons.LowEnergy : Reasons.CoachNotSatisfied,
            _ => isTired && !CallUp.IsDroppedByCoach ? Reasons.LowEnergy : Reasons.CoachNotSatisfied,
        };
        var isOut = status == CallUp.Out;
        var isGrey = isOut && Reason == Reasons.LowEnergy;
        Find("Base_Green").Active = Arrow("UpState").Active = status == CallUp.Starter;
        Find("Base_Orange").Active = Arrow("MiddleState").Active = status == CallUp.Substitute;
        Find("Base_Red").Active = isOut && !isGrey;
        Find("Base_Grey").Active = isGrey;
        Arrow("DownState").Active = isOut;
        // The call-up keeps a place on the bench for every beginner, but the coach may still send him home.
        Find<Label>("Base_Orange/Label_Form").Key = CallUp.IsDroppedByCoach ? "K_NotPicked" : "K_Sub";
    }

    SceneObject Arrow(string name) => Find("Base_Vurudu_State/Vurudu_State_Arrow/" + name);
}
