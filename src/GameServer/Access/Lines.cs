using System.Net;
using Microsoft.AspNetCore.Connections;

namespace GameServer;

/// <summary>Counts the open lines of each address, and hangs up on whoever wants too many.</summary>
sealed class Lines(int mostOfAnAddress)
{
    readonly Dictionary<IPAddress, int> open = [];

    public async Task Take(ConnectionContext line, ConnectionDelegate serve)
    {
        var from = (line.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
        if (!Add(from)) return;
        try { await serve(line); }
        finally { Remove(from); }
    }

    bool Add(IPAddress from)
    {
        lock (open)
        {
            var count = open.GetValueOrDefault(from);
            if (count >= mostOfAnAddress) return false;
            open[from] = count + 1;
            return true;
        }
    }

    void Remove(IPAddress from)
    {
        lock (open) if (--open[from] == 0) open.Remove(from);
    }
}
