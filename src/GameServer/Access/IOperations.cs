namespace GameServer;

/// <summary>A family of operations, which tells the gate its paths.</summary>
interface IOperations
{
    void Offer(Gate gate);
}
