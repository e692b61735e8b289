namespace Game.Online;

/// <summary>The tab that the ranking shows. None while it is closed.</summary>
public enum RankingTabs { None, Players, Friends }
