namespace Game.Qa;

/// <summary>The timed boxes.</summary>
[Category("GACHA")]
public sealed class QA_Gacha : SROptionsBase
{
    /// <summary>Makes both boxes due. The account keeps their times, so it is told first and then read.</summary>
    [DisplayName("Adelantar tiempo cofres")]
    public void ResetRegalos() => PlayfabManager.Instance.MakeTesterBoxesDue(RewardsMNG.Instance.Reload);

    [DisplayName("Añadir caja")]
    public void AgregarCaja() { }
}
