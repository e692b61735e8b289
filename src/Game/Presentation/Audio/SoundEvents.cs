namespace Game.Presentation;

/// <summary>Names under which the match starts and stops its long sounds.</summary>
public static class SoundEvents
{
    public const string SoundEvent_AMBMatchIntro = nameof(SoundEvent_AMBMatchIntro);
    public const string SoundEvent_AMBMatchBackground = nameof(SoundEvent_AMBMatchBackground);
    public const string SoundEvent_AMBGoal = nameof(SoundEvent_AMBGoal);
    public const string SoundEvent_AMBLastGoal = nameof(SoundEvent_AMBLastGoal);
    public const string SoundEvent_AMBRivalGoal = nameof(SoundEvent_AMBRivalGoal);
    public const string SoundEvent_AMBMatchRival = nameof(SoundEvent_AMBMatchRival);
    public const string SoundEvent_AMBTrainingBackground = nameof(SoundEvent_AMBTrainingBackground);
    public const string SoundEvent_AMBFail = nameof(SoundEvent_AMBFail);
    public const string SoundEvent_SFXGoal = nameof(SoundEvent_SFXGoal);
    public const string SoundEvent_SFXTrail = nameof(SoundEvent_SFXTrail);
    public const string SoundEvent_Crowd = nameof(SoundEvent_Crowd);
}
