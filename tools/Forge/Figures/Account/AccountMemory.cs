/*
 * Measures how much managed memory stays in use after ten thousand account calls, made as 2,000
 * rounds of five.
 */
using Forge.Accounts;

namespace Forge.Figures;

sealed class AccountMemory : Figure
{
    const int Calls = 10_000;

    public override string Name => "account service: memory that ten thousand calls leave behind";
    public override string Budget => "none";

    public override string Measure() => TemporaryDesk.Use(desk =>
    {
        void Play()
        {
            for (var call = 0; call < Calls / 5; call++)
            {
                desk.Call("StartMatch", new { opportunities = 3, rivalElo = 500, isTutorial = false });
                desk.Call("FinishMatch");
                desk.Call("GetPlayerInventory");
                desk.Call("GetBoxSlots");
                desk.Call("UpdateRelationship", new { relation = "Fans", amount = 1, op = "add" });
            }
        }

        // The first ten thousand calls only warm up, so that what is set up once does not count.
        // Both readings force a collection, which leaves out garbage.
        Play();
        var before = GC.GetTotalMemory(forceFullCollection: true);
        Play();
        return $"{(GC.GetTotalMemory(forceFullCollection: true) - before) / 1024} KB";
    });
}
