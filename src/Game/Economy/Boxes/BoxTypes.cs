namespace Game.Economy;

/// <summary>The kinds of boxes. Content, account and saved games know them by these names.</summary>
public enum BoxTypes { Small, Goals, Big, Magic, Super, Silver, Gold, Tutorial }
