/*
 * Gives the menu's displays fixed answers, so that they can draw without figures from these
 * managers. The loaded flags are true, the numbers are zero, and the signals are fresh objects
 * that nothing here raises. The displays therefore keep what they show at first, as far as it
 * hangs on these members.
 */
namespace Game.Ui.Shell;

/// <summary>What the menu's displays read of managers that do not have it yet.</summary>
[StandIn]
static class DisplayStandIns
{
    extension(PlayerMNG player)
    {
        // True from the start, so a display that waits for the figures does not wait forever.
        public bool PlayerStatsLoaded => true;
        public int GetPowerLevel() => 0;
    }

    extension(RelacionesMNG relations)
    {
        public bool RelationshipsLoaded => true;
        public int GetPromedioRelaciones() => 0;
        public string GetActualGirlfriendSpriteName() => "Girlfriend_01_Top";
        // A new signal is made at each reading, here and in the signals below. A handler added to
        // one is not found on the next, so neither raising nor removing it through a second
        // reading reaches the first.
        public Signal OnCoachRelationUpdatedCallback => new();
        public Signal OnFansRelationUpdatedCallback => new();
        public Signal OnGirlfriendRelationUpdatedCallback => new();
        public Signal OnSponsorsRelationUpdatedCallback => new();
        public Signal OnTeamRelationUpdatedCallback => new();
        public Signal OnSelectionCoachRelationUpdatedCallback => new();
        public Signal OnSelectionFansRelationUpdatedCallback => new();
        public Signal OnSelectionTeamRelationUpdatedCallback => new();
    }

    extension(SkillsMNG skills)
    {
        public bool HabilitiesLoaded => true;
        public Signal OnHabilitiesUpdatedCallback => new();
        public Signal OnFreekicksUpdatedCallback => new();
        public Signal OnPowerUpdatedCallback => new();
        public Signal OnTechniqueUpdatedCallback => new();
        public Signal OnSpeedUpdatedCallback => new();
        public Signal OnFightUpdatedCallback => new();
    }

    extension(LujoMNG luxury)
    {
        // Nothing holds on to this signal either, so a purchase does not reach handlers added to
        // it.
        public Signal OnLuxuryItemBoughtCallback => new();
        public int getSumaLujoComprados() => 0;
        public int GetCoachBonus() => 0;
        public int GetTeamBonus() => 0;
        public int GetFansBonus() => 0;
    }
}
