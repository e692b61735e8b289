using System.Text.Json.Nodes;

namespace Game.Services;

/// <summary>Takes the events of the analytics or the entries of the crash log. It never fails its caller.</summary>
public interface IRecords
{
    void Add(string kind, JsonObject values);
}
