namespace GameServer;

/// <summary>The money and the items of an account's current profile. An amount that is sent replaces the stored one.</summary>
sealed class ItemOperations(Store store, Players players, Catalogue catalogue) : IOperations
{
    public void Offer(Gate gate)
    {
        gate.Get("/user/currency", request =>
            store.Row("SELECT coins, gems, purchasedcoins, purchasedgems FROM profiles WHERE id = $1", players.Current(request).Id)!);
        gate.Post("/user/currency", request => SetMoney(request, "coins", "gems"));
        gate.Post("/user/currency/purchased", request => SetMoney(request, "purchasedcoins", "purchasedgems"));

        gate.Get("/items", _ => catalogue.Items);
        gate.Get("/items/categories", _ => catalogue.Items.Select(item => new { Id = item.CategoryId, Name = item.Category }).Distinct());
        gate.Get("/items/{id}", request => catalogue.Items.FindAll(item => item.CategoryId == request.Id) is [_, ..] items
            ? items
            : throw new Refusal(CATEGORY_NOT_FOUND));

        gate.Get("/user/items", Owned);
        gate.Post("/user/items/{id}", request => Change(request, _ => request.Amount("quantity")));
        gate.Post("/user/items/add/{id}", request => Change(request, quantity => quantity == int.MaxValue ? quantity : quantity + 1));
        gate.Post("/user/items/remove/{id}", request => Change(request, quantity => quantity - 1));
    }

    /// <summary>The fields of the form are named as the columns are.</summary>
    object SetMoney(Request request, string coins, string gems)
    {
        store.Change($"UPDATE profiles SET {coins} = $2, {gems} = $3 WHERE id = $1",
            players.Current(request).Id, request.Amount(coins), request.Amount(gems));
        return Gate.Done;
    }

    object Owned(Request request)
    {
        var player = players.Current(request);
        return catalogue.Items.Where(item => QuantityOf(player, item) > 0).Select(item => Describe(player, item)).ToList();
    }

    object Change(Request request, Func<int, int> change)
    {
        var player = players.Current(request);
        var item = catalogue.Items.Find(item => item.Id == request.Id) ?? throw new Refusal(ITEM_NOT_FOUND);
        var quantity = change(QuantityOf(player, item));
        if (quantity < 0) throw new Refusal(QUANTITY_LESS_THAN_ZERO);
        store.Change("REPLACE INTO items VALUES ($1, $2, $3)", player.Id, item.Id, quantity);
        return Describe(player, item);
    }

    object Describe(Player player, Catalogue.Item item) =>
        new { item.Id, item.Name, item.CategoryId, item.Category, Quantity = QuantityOf(player, item) };

    int QuantityOf(Player player, Catalogue.Item item) =>
        store.Number("SELECT quantity FROM items WHERE profile = $1 AND item = $2", player.Id, item.Id);
}
