namespace Game.Ui.Shell;

/// <summary>The play button's colour and arrow say whether the coach picks the player.</summary>
public sealed class CallUpButton : Component
{
    public const int Starts = 2, OnBench = 1;
    const int LeastCoachToStart = 40, LeastCoachForBench = 10, LeastEnergyPieces = 4;

    /// <summary>Each has a text of its name.</summary>
    public enum Reasons { TopForm, PoorForm, CoachNotSatisfied, LowEnergy }

    public Reasons Reason { get; private set; }

    public void Show(int status)
    {
        var coach = RelacionesMNG.Instance.getEntrenadorValue;
        var isTired = PlayerMNG.Instance.getEnergyPieces() < LeastEnergyPieces;
        Reason = status switch
        {
            Starts => Reasons.TopForm,
            OnBench when PlayerMNG.Instance.GetForzarSustituto => Reasons.PoorForm,
            OnBench => coach >= LeastCoachToStart && isTired ? Reasons.LowEnergy : Reasons.CoachNotSatisfied,
            _ when coach < LeastCoachForBench => Reasons.CoachNotSatisfied,
            _ => isTired ? Reasons.LowEnergy : Reason,
        };
        var isOut = status is not (Starts or OnBench);
        var isGrey = isOut && isTired && coach >= LeastCoachForBench;
        Find("Base_Green").Active = Arrow("UpState").Active = status == Starts;
        Find("Base_Orange").Active = Arrow("MiddleState").Active = status == OnBench;
        Find("Base_Red").Active = isOut && !isGrey;
        Find("Base_Grey").Active = isGrey;
        Arrow("DownState").Active = isOut;
    }

    SceneObject Arrow(string name) => Find("Base_Vurudu_State/Vurudu_State_Arrow/" + name);
}
