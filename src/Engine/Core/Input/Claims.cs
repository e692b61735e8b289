namespace Engine;

/// <summary>Who wants to be asked first. Of those that are still active, the last one to claim answers for all.</summary>
public sealed class Claims(string asked)
{
    readonly List<(SceneObject Owner, Func<bool> Act)> claims = [];

    /// <summary>The claim ends with its owner, who has one at a time.</summary>
    /// <param name="act">Answers whether it had a use for it.</param>
    public void Add(SceneObject owner, Func<bool> act)
    {
        claims.RemoveAll(claim => claim.Owner.IsDestroyed || claim.Owner == owner);
        claims.Add((owner, act));
    }

    /// <returns>Whether somebody had a use for it.</returns>
    public bool Offer()
    {
        var (owner, act) = claims.FindLast(claim => claim.Owner is { IsDestroyed: false, ActiveInHierarchy: true });
        var isOfUse = false;
        if (owner is not null) Log.Try(() => isOfUse = act(), $"{owner}, {asked}");
        return isOfUse;
    }
}
