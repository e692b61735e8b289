namespace BackEnd;

/// <summary>Challenges: which are on, paying the entry, keeping the progress, and the prize at the end.</summary>
sealed class ChallengeFunctions : AccountFunctions
{
    static ChallengeCalendar Calendar => ChallengeCalendar.Content;
    Challenges Own => Account.Challenges;

    public object GetChallenges() => new { Events = Calendar.ListFor(Own.Entered, Account.Now), Own.Inscription, Own.History, Account.Now };

    /// <param name="IsFree">What the game has told him. If the entry is not free after all, it is refused and not charged.</param>
    /// <param name="WithGems">The player pays the coins that he lacks with gems.</param>
    public object EnterChallenge(string Id, bool IsFree, bool WithGems, string Inscription, string History)
    {
        if (Own.Entered is { } entered && Calendar.Find(entered.Id) is not null)
            throw Refusal.NotAllowed($"he is in the challenge '{entered.Id}' already");
        if (Account.Career.Level < Calendar.MinLevelLimit) throw Refusal.NotAllowed($"challenges open at level {Calendar.MinLevelLimit}");
        var edition = Calendar.On(Account.Now).FirstOrDefault(on => on.Id == Id) ?? throw Refusal.NotFound($"challenge '{Id}' now");
        var terms = Calendar.Find(Id)!;
        var price = (int?)terms["EntryPrice"] ?? 0;
        if (IsFree)
        {
            if ((bool?)terms["IsFirstPlayFree"] != true || Own.LastEntered.GetValueOrDefault(Id) == edition.Ends)
                throw Refusal.NotAllowed($"the entry to '{Id}' is not free");
        }
        else if ((bool?)terms["IsPaidWithSoftCoins"] == true) Account.Wallet.PayCoins(price, WithGems, MathF.Truncate);
        else Account.Wallet.PayGems(price);
        Own.LastEntered[Id] = edition.Ends;
        (Own.Entered, Own.Inscription, Own.History) = (edition, Inscription, History);
        return Done;
    }

    /// <summary>Progress that arrives after the challenge has been finished is ignored.</summary>
    public object SaveChallengeProgress(string Id, string Inscription)
    {
        if (Own.Entered?.Id == Id) Own.Inscription = Inscription;
        return Done;
    }

    /// <summary>The prize and the end are one step, so it is paid once.</summary>
    public object FinishChallenge(string Id, string History, string[] Gifts)
    {
        if (Own.Entered?.Id != Id) throw Refusal.NotAllowed($"he is not in the challenge '{Id}'");
        (Own.Entered, Own.Inscription, Own.History) = (null, Challenges.NoInscription, History);
        return new GiftFunctions { Account = Account }.GrantGifts(Gifts);
    }
}
