/*
 * Times adding one coin through the account service on a temporary desk, as the median of 201
 * calls.
 */
using Forge.Accounts;

namespace Forge.Figures;

sealed class AccountCall : Figure
{
    public override string Name => "account service: a call that changes the account";
    public override string Budget => "2 ms";

    public override string Measure() =>
        TemporaryDesk.Use(desk => $"{Median(() => desk.Call("ProcessMessage", new { Operation = "AddCoins", Amount = 1 }), 201):0.00} ms");
}
