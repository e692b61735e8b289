namespace Game.Match.Flow;

/// <summary>The tags that a match asks the tables in content/sounds for. The build fails when no sound has one of them.</summary>
public static class SoundTags
{
    public static class Amb
    {
        public const string MatchIntro = "MatchIntro", MatchBackgroundLoop = "MatchBackgroundLoop", MatchRival = "MatchRival";
        public const string Goal = "Goal", GoalFinal = "GoalFinal", GoalRival = "GoalRival", Fail = "Fail";
        public const string Crowd = "Crowd", Super = "Super", Positive = "Positive", Negative = "Negative";
        public const string TrainingBackgroundLoop = "TrainingBackgroundLoop";
    }

    public static class Sfx
    {
        public const string Whistle = "Whisle", WhistleFirstHalf = "WhisleFirstHalf", WhistleEnd = "WhisleEnd";
        public const string Pass = "Pass", Shot = "Shot", BallTrail = "BallTrail", BallBounce = "BallBounce";
        public const string Goal = "Goal", GoalNet = "GoalNet", Post = "Post", Goalkeeper = "Goalkeeper";
        public const string Retry = "Retry", TrainingTarget = "TrainingTarget";
    }
}
