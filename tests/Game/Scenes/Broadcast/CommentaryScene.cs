/*
 * Fills a commentary list until it has to scroll, then lets its last row blink until that stops by
 * itself. Steps creates the list and keeps it in a field, which must be set before the first call
 * of Say. Say adds a row, centres the list on it and waits a second, so each check sees a list
 * that has had time to move.
 */
using Tests.Broadcast;

namespace Tests.Visual;

/// <summary>Rows of a written commentary come one by one. The list stands still until they fill it, and then follows the newest.</summary>
sealed class CommentaryScene : VisualScene
{
    Scroll list = null!;

    protected override void Steps()
    {
        Use(new MatchDay());
        list = Scenes.Root.Find(MatchDay.Ui).Add("CommentaryList").Find<Scroll>("Commentary");
        Say(CommentaryPhrase.Neutral, 1, "K_PARTIDO_GAMEPLAYER1");
        var sequel = Say(CommentaryPhrase.Home, 1, "K_PARTIDO_GAMEPLAYER2", continues: true);
        Check("a row that goes on has no minute", () => !sequel.Find("Base_Time").Active);
        Check("the list has not moved", () => list.Offset == 0);

        for (var line = 1; line < 8; line++) Say(line % 2, minute: line * 10, $"K_PARTIDO_SHOOT{line}");
        var newest = Say(CommentaryPhrase.Away, 88, "K_PARTIDO_FREEKICK");
        // Less than 1 from the end counts as the end. Furthest > 0 rules out a list too short to
        // scroll, where 0 - 0 would pass as well.
        Check("the list is at its end", () => list.Furthest > 0 && list.Furthest - list.Offset < 1);
        newest.StartBlinking();
        Seconds(0.25f);
        Picture("the newest blinks");
        Until("it has stopped by itself", () => !newest.blinking, atMostSeconds: 1.5f);
    }

    CommentaryPhrase Say(int side, int minute, string key, bool continues = false)
    {
        var row = list.Add<CommentaryPhrase>(nameof(CommentaryPhrase));
        // A neutral row also gets the home team's name, since only the away side is asked for.
        var team = side == CommentaryPhrase.Away ? MatchINFO.AwayTeamName : MatchINFO.HomeTeamName;
        row.Init(side, $"{minute}", "", CommentsHelper.GetComment(key, team, 0), continues);
        list.Get<CommentsUICenterOnChild>().CenterOn((Widget)row.Object);
        Seconds(1);
        return row;
    }
}
