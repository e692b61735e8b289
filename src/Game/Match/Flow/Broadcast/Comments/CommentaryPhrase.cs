namespace Game.Match.Flow;

/// <summary>One row of a written commentary: the minute, a side's shirt and a sentence, on blue for the player's
/// side and orange for the rival.</summary>
public sealed class CommentaryPhrase : Component
{
    public const int Home = 0, Away = 1, Neutral = -1;
    const int BLINKTIMES = 4;
    const string NeutralColor = "#79A9D2FF";

    [Child("Sprite")] readonly Picture Sprite = null!;
    [Child("Base_Time")] readonly Widget timePlate = null!;
    [Child("Base_Time/Label_Time")] readonly Label LabelTime = null!;
    [Child("Label_Comment/Label")] readonly Label LabelComment = null!;
    [Child("Label_Comment/Base_Comment")] readonly Bar Base = null!;
    [Child("Label_Comment/Base_Comment")] readonly ColorTween blinkTween = null!;

    public bool blinking { get; private set; }

    static int PlayersSide => MatchINFO.IsPlayerLocal ? Home : Away;

    /// <summary>The plate is a full bar, for a bar's colour can be tweened.</summary>
    protected override void Created() => Base.Value = 1;

    /// <param name="continueLastComment">The row goes on with the one before it, and has no minute of its own.</param>
    public void Init(int team, string time, string spriteName, string text, bool continueLastComment)
    {
        LabelTime.Text = continueLastComment ? "" : time;
        timePlate.Active = LabelTime.Text != "";
        LabelComment.Text = text;
        ShowBadge(team == Neutral ? PlayersSide : team);
        if (team == Neutral) SetColors(NeutralColor, NeutralColor);
        else if (team == PlayersSide) SetColors(Colors.ColorBlue05, Colors.ColorBlue03);
        else SetColors(Colors.ColorOrange02, Colors.ColorOrange01Team);
    }

    void ShowBadge(int side)
    {
        if (side is not (Home or Away)) return;
        var kits = MaterialsMNG.Instance;
        var team = Fallbacks.TeamOrPlaceholder(side == Home ? MatchINFO.HomeTeamID : MatchINFO.AwayTeamID);
        Sprite.Source = kits.GetSpriteTShirt(team.TipoEquipacion);
        Sprite.Material = side == Home ? kits.matTShirtSpriteHome : kits.matTShirtSpriteAway;
    }

    void SetColors(string rest, string blink)
    {
        Base.Tint = blinkTween.From = Colors.GetColor(rest);
        blinkTween.To = Colors.GetColor(blink);
    }

    public void StartBlinking()
    {
        StopRoutines();
        Run(Blink());
    }

    IEnumerator<Wait> Blink()
    {
        blinking = true;
        for (var i = 0; i < BLINKTIMES; i++)
        {
            blinkTween.Restart();
            yield return Wait.GameSeconds(blinkTween.Duration);
        }
        Rest();
    }

    public void StopBlinking()
    {
        StopRoutines();
        Rest();
    }

    void Rest()
    {
        blinkTween.Stop();
        Base.Tint = blinkTween.From;
        blinking = false;
    }

    protected override void Disabled()
    {
        if (blinking) StopBlinking();
    }
}
