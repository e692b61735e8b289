namespace Game.Ui.Competition;

/// <summary>What the match day asks of screens and managers that do not have it yet.</summary>
[StandIn]
static class MatchDayStandIns
{
    extension(ChallengeMNG challenges) { public void BackFromPreMatch() => Menu_Production_LS.Instance.ShowMainNavPanel(); }

    extension(ChallengeInfoState state) { public Signal InitializeChallengeCallback => new(); }
}
