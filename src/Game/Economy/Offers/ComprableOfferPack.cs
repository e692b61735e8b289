using Game.App.Saves;

namespace Game.Economy;

/// <summary>A bundle that is offered for some hours when the player reaches its level.</summary>
public sealed class ComprableOfferPack(string id, int level, int priority, int duration, int extraValue, int coinsAmount, int gemsAmount,
    bool hasBox, BoxBase? box, List<Comprable> extraContent) : Comprable(id, 0, needGems: false), IComparable<ComprableOfferPack>
{
    public string Id { get; set; } = id;
    public int Level { get; set; } = level;
    /// <summary>The larger comes first.</summary>
    public int Priority { get; set; } = priority;
    /// <summary>In hours.</summary>
    public int Duration { get; set; } = duration;
    /// <summary>How many times its price it is worth.</summary>
    public int ExtraValue { get; set; } = extraValue;
    public int CoinsAmount { get; set; } = coinsAmount;
    public int GemsAmount { get; set; } = gemsAmount;
    public bool HasBox { get; set; } = hasBox;
    public BoxBase? Box { get; set; } = box;
    public List<Comprable> ExtraContent { get; set; } = extraContent;

    /// <summary>Its time has been started.</summary>
    public bool Initialized { get; set; }
    public DateTime Start { get; set; }
    public DateTime ExpirationDate { get; set; }
    public bool Expired { get; set; }
    public bool Owned { get; set; }

    /// <summary>Fails for an item or a box type that the game does not know.</summary>
    public static ComprableOfferPack DeserializeOfferPack(SaveNode node)
    {
        var content = node["Content"].Select(item => ShopMNG.Instance.GetAllComprables()[item.Text]).ToList();
        var (level, type) = (node["Level"].Int, node["BoxType"].Text);
        var box = type == "" ? null : BoxManager.Instance.BuildBoxByType(CardBase.ParseStringToEnum<BoxTypes>(type), level);
        return new(node["ID"].Text, level, node["Priority"].Int, node["Duration"].Int, node["ExtraValue"].Int, node["CoinsAmount"].Int,
            node["GemsAmount"].Int, type != "", box, content);
    }

    public bool HasStarted() => Initialized && Clock.Now >= Start;

    /// <summary>It is over when its time is, or when the player has outgrown it.</summary>
    public bool CheckExpiration() => Initialized && (Expired |= Level < PlayerMNG.Instance.getLevel() || Clock.Now > ExpirationDate);

    public int CompareTo(ComprableOfferPack? other) => other is null ? -1 : (other.Priority, other.Level).CompareTo((Priority, Level));
}
