using Game.Testing;

namespace Tests.Economy;

/// <summary>Short ways to what a career earns by playing.</summary>
static class Prizes
{
    extension(CareerTry career)
    {
        /// <summary>On the account, which puts a box into a slot and counts the goals.</summary>
        public void WinMatch(int goals = 1)
        {
            career.Call("StartMatch", new { opportunities = 6, rivalElo = 500, isTutorial = false });
            for (var goal = 0; goal < goals; goal++) career.Call("PlayerGoal");
            career.Call("FinishMatch");
            PlayerMNG.Instance.FetchBoxes(null);
            career.Settle();
        }

        public CardBase GiveCards(string id, int copies)
        {
            var card = CardsManager.Instance.GetCardByID(id)!;
            PlayfabManager.Instance.GrantGifts([.. Enumerable.Repeat($"Item,{id}", copies)],
                () => PlayfabManager.Instance.ConsumeBoxCard(card, () => PlayerMNG.Instance.FetchUserInventory(null, true)));
            career.Settle();
            return card;
        }

        /// <summary>Calls a function of the account directly, without the game.</summary>
        public ServiceAnswer Call(string function, object? arguments = null) => career.Service.Call(function, arguments);
    }
}
