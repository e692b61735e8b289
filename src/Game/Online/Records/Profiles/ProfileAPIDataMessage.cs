namespace Game.Online.Records;

/// <summary>The answer with one profile, or with all profiles of an account.</summary>
public sealed class ProfileAPIDataMessage : KamunoAPIBaseMessage
{
    public List<BackEndProfile> Profile { get; private set; } = [];

    protected override void Take(Fields answer) => Profile = [.. (answer.IsArray ? answer.Items : [answer]).Select(BackEndProfile.Of)];
}
