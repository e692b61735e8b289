namespace Game.Economy;

static class EconomyStandIns
{
    extension(DrinksManager drinks) { [StandIn] public void PurchaseItem(string itemId) { } }
    extension(LujoMNG luxury) { [StandIn] public bool ComprarItem(string key, bool withGems) => false; }
    extension(SkillsMNG skills) { [StandIn] public bool HasMaxSkillsAtCurrentLevel() => false; }
    extension(RelacionesMNG relations) { [StandIn] public bool HasMaxRelationShips() => false; }
    extension(PlayerMNG player) { [StandIn] public bool HasMaxEnergy() => false; }
    extension(ContainerHomeGUI home) { [StandIn] public void OnEnergyDataUpdated() { } }
}
