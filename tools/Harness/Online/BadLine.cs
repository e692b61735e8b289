using System.Net;
using System.Net.Sockets;

namespace Game.Testing;

/// <summary>
/// A bad line to a room on this machine. Whoever sends to its port reaches the room, but every packet comes late, some overtake others,
/// and some are lost.
/// </summary>
public sealed class BadLine : IDisposable
{
    const int LeastMilliseconds = 150, JitterMilliseconds = 40, LosesOneIn = 11;

    readonly UdpClient socket = new(new IPEndPoint(IPAddress.Loopback, 0));
    readonly CancellationTokenSource closing = new();

    public BadLine(int roomPort) => Task.Run(() => Relay(new(IPAddress.Loopback, roomPort)));

    public int Port => ((IPEndPoint)socket.Client.LocalEndPoint!).Port;
    public int Packets { get; private set; }

    async Task Relay(IPEndPoint room)
    {
        IPEndPoint? guest = null;
        while (true)
        {
            var packet = await socket.ReceiveAsync(closing.Token);
            var isFromRoom = packet.RemoteEndPoint.Equals(room);
            if (!isFromRoom) guest = packet.RemoteEndPoint;
            if (++Packets % LosesOneIn == 0) continue;
            _ = SendLater(packet.Buffer, isFromRoom ? guest! : room, LeastMilliseconds + Packets % 3 * JitterMilliseconds);
        }
    }

    async Task SendLater(byte[] packet, IPEndPoint to, int milliseconds)
    {
        await Task.Delay(milliseconds, closing.Token);
        await socket.SendAsync(packet, to, closing.Token);
    }

    public void Dispose()
    {
        closing.Cancel();
        socket.Dispose();
    }
}
