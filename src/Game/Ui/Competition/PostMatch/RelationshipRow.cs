namespace Game.Ui.Competition;

/// <summary>What the coach, the team or the fans make of the match: a bar that takes its change once.</summary>
sealed class RelationshipRow
{
    const float Most = 100;

    [Child("Progress_Bar")] readonly Meter bar = null!;
    [Child("Container_Target")] readonly Widget target = null!;
    [Child("Container_Target/Bar_Fill_Target")] readonly Meter targetBar = null!;
    [Child("Container_Target/Label_Num_Target")] readonly Label label = null!;

    readonly string key;
    readonly float change, clubValue;
    bool isApplied;

    public ProgressBarUpdater Updater { get; }

    RelationshipRow(SceneObject row, string key, float change, float clubValue)
    {
        (this.key, this.change, this.clubValue) = (key, change, clubValue);
        row.Active = true;
        row.Bind(this);
        Updater = row.Get<ProgressBarUpdater>();
        GUIUpdatersMNG.Instance.Suscribe(Updater);
    }

    /// <summary>Shows the three rows of the club or of the national team, with the values from before the match.</summary>
    public static List<RelationshipRow> Show(SceneObject page, bool isNationalTeam)
    {
        var relations = RelacionesMNG.Instance;
        return
        [
            Row("Coach", RelacionesMNG.COACH, RelacionesMNG.NAT_COACH, MatchINFO.BossIncrement, relations.getEntrenadorValue),
            Row("Team", RelacionesMNG.TEAM, RelacionesMNG.NAT_TEAM, MatchINFO.TeamIncrement, relations.getEquipoValue),
            Row("Fans", RelacionesMNG.FANS, RelacionesMNG.NAT_FANS, MatchINFO.FansIncrement, relations.getFansValue),
        ];

        RelationshipRow Row(string who, string clubKey, string nationKey, float change, float clubValue) => isNationalTeam
            ? new(page.Find($"Progress_Bar_{who}"), nationKey, change, clubValue)
            : new(page.Find($"Progress_Social_{who}"), clubKey, change, clubValue);
    }

    /// <summary>
    /// Applies the change once, and returns the seconds that the bar will run. They are negative for a loss, which shortens the pause
    /// after it.
    /// </summary>
    public float Apply(bool isHeard)
    {
        if (isApplied) return 0;
        isApplied = true;
        ShowChange();
        if (isHeard && change > 0) SoundMNG.Instance.SoundSubirSkills();
        if (isHeard && change < 0) SoundMNG.Instance.SoundPuntos();
        RelacionesMNG.Instance.IncrementarRelacion(key, change, true);
        return Math.Min(change * Updater.unitDuration, GUIUpdatersMNG.Instance.BaseDuration);
    }

    void ShowChange()
    {
        // A relationship that is full already is not shown to gain.
        var told = change > 0 && clubValue >= Most ? 0 : change;
        label.Text = told == 0 ? "" : $"{told:+0.##;-0.##}%";
        label.Tint = ChangeColors.OfText(told);
        label.Outer!.Active = told != 0;
        if (change != 0)
        {
            targetBar.Show(bar.Value + Math.Max(0, change) / Most);
            targetBar.Tint = ChangeColors.OfBar(change);
        }
        target.Active = true;
    }
}
