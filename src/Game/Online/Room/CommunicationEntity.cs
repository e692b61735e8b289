using Game.Online.Records;
using Shot = Game.Match.Ball.BallController.TouchSwipeParams;

namespace Game.Online;

/// <summary>One of the two devices, as both see it in the room. It sends commands to the host, and the host calls it.</summary>
public sealed class CommunicationEntity : Component
{
    public const byte HostNumber = 1, GuestNumber = 2;
    const int IdChanged = 1, MostPendingShots = 8;
    const float RivalStrength = 99, SecondsForLastClick = 0.25f;

    readonly Queue<Shot> m_pendingShoots = [];
    /// <summary>Shots are queued while this is set: during a replayed shot, and until time stops in a play that has just begun.</summary>
    bool m_simulating;

    public MatchRoom Room { get; set; } = null!;
    public byte Number { get; set; }
    /// <summary>The identifier of this device's player on the game server.</summary>
    public string GoogleCloudId { get; private set; } = "";
    public bool IsLocalPlayer => Room.IsHost == (Number == HostNumber);

    static OnlineMatchMNGv2 Manager => OnlineMatchMNGv2.Instance;

    public void SetGoogleCloudId(string id)
    {
        GoogleCloudId = id;
        Room.Send(Pack(RoomMessage.State, writer =>
        {
            writer.Write7BitEncodedInt(IdChanged);
            writer.WriteText(id);
        }));
    }

    public void CmdSendMatchDataToServer(MatchV2 match) =>
        Command(RoomMessage.CmdSendMatchDataToServer, writer => writer.WriteMatch(match));
    public void CmdImReady() => Command(RoomMessage.CmdImReady);
    public void CmdImReadyForNextPlay() => Command(RoomMessage.CmdImReadyForNextPlay);
    public void CmdInitialTransitionFinished() => Command(RoomMessage.CmdInitialTransitionFinished);
    public void CmdSendPlayResult(PlayResult result) => Command(RoomMessage.CmdSendPlayResult, writer => writer.WriteMember(result));

    public void CmdSetShootParams(Shot shot, bool ImServer) => Command(RoomMessage.CmdSetShootParams, writer =>
    {
        writer.WriteShot(shot);
        writer.Write(ImServer);
    });

    public void RpcLoadMatchScenes() => Call(RoomMessage.RpcLoadMatchScenes);
    public void RpcStartInitialTransitionScenes() => Call(RoomMessage.RpcStartInitialTransitionScenes);
    public void RpcLoadSequenceAsPlayer(string? playname) =>
        Call(RoomMessage.RpcLoadSequenceAsPlayer, writer => writer.WriteText(playname));
    public void RpcLoadSequenceAsSpectator(string? playname) =>
        Call(RoomMessage.RpcLoadSequenceAsSpectator, writer => writer.WriteText(playname));
    public void RpcSetShootParams(Shot shot) => Call(RoomMessage.RpcSetShootParams, writer => writer.WriteShot(shot));
    public void RpcSetMatchEnded(ResultType result) => Call(RoomMessage.RpcSetMatchEnded, writer => writer.WriteMember(result));

    public void RpcSetScore(int creatorGoals, int rivalGoals) => Call(RoomMessage.RpcSetScore, writer =>
    {
        writer.Write((byte)creatorGoals);
        writer.Write((byte)rivalGoals);
    });

    /// <summary>The host's own command runs at once.</summary>
    void Command(RoomMessage command, Action<BinaryWriter>? arguments = null)
    {
        if (IsDestroyed || !IsLocalPlayer) Refuse($"{command} is sent outside a room, or for another device");
        else if (Room.IsHost) Hear(Pack(command, arguments), ObeyCommand);
        else Room.Send(Pack(command, arguments));
    }

    /// <summary>The host hears its own calls in the next frame, when all that it had to send is on its way.</summary>
    void Call(RoomMessage call, Action<BinaryWriter>? arguments = null)
    {
        if (IsDestroyed || !Room.IsHost)
        {
            Refuse($"{call} is sent where no room is hosted");
            return;
        }
        var message = Pack(call, arguments);
        Room.Send(message);
        Loop.Post(() => { if (!IsDestroyed) Hear(message, ObeyCall); });
    }

    byte[] Pack(RoomMessage message, Action<BinaryWriter>? arguments)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write((uint)message);
        writer.Write(Number);
        arguments?.Invoke(writer);
        return bytes.ToArray();
    }

    /// <summary>The number of the entity that a message is sent on, or 0 if the message is too short.</summary>
    public static byte NumberIn(byte[] message) => message.ElementAtOrDefault(sizeof(RoomMessage));

    /// <summary>What the other device has sent on this entity. A guest may only command, and only on his own.</summary>
    public void Receive(byte[] message)
    {
        if (!Room.IsHost) Hear(message, ObeyCall);
        else if (IsLocalPlayer) Refuse("the guest speaks for the host");
        else Hear(message, ObeyCommand);
    }

    static void Hear(byte[] message, Action<RoomMessage, BinaryReader> obey)
    {
        using var reader = new BinaryReader(new MemoryStream(message));
        try
        {
            var (what, _) = ((RoomMessage)reader.ReadUInt32(), reader.ReadByte());
            obey(what, reader);
        }
        catch (Exception error) when (error is InvalidDataException or IOException or FormatException) { Refuse(error.Message); }
    }

    void ObeyCommand(RoomMessage command, BinaryReader reader)
    {
        switch (command)
        {
            case RoomMessage.CmdSendMatchDataToServer: Manager.OnMatchDataReceived(reader.ReadMatch()); break;
            case RoomMessage.CmdImReady: Manager.SetPlayerReady(GoogleCloudId); break;
            case RoomMessage.CmdInitialTransitionFinished: Manager.SetPlayerInitialTransitionFinished(GoogleCloudId); break;
            case RoomMessage.CmdImReadyForNextPlay: Manager.SetPlayerNextPlayReady(GoogleCloudId); break;
            case RoomMessage.CmdSendPlayResult: Manager.OnPlayResultReceived(reader.ReadMember<PlayResult>(), from: this); break;
            // The message also claims whether the host sent it. That is ignored: the entity that it came on tells.
            case RoomMessage.CmdSetShootParams: Manager.SimulateShoot(reader.ReadShot(), from: this); break;
            default: Refuse($"{command} is no command"); break;
        }
    }

    void ObeyCall(RoomMessage call, BinaryReader reader)
    {
        if (call == RoomMessage.State && (reader.Read7BitEncodedInt() & IdChanged) != 0) GoogleCloudId = reader.ReadText();
        if (call == RoomMessage.State || !IsLocalPlayer) return;
        if (!Manager.Expects(call))
        {
            Refuse($"{call} does not fit this moment of the match");
            return;
        }
        switch (call)
        {
            case RoomMessage.RpcLoadMatchScenes: Manager.LoadMatchScenes(CmdImReady); break;
            case RoomMessage.RpcStartInitialTransitionScenes: Run(WalkOut()); break;
            case RoomMessage.RpcLoadSequenceAsPlayer: LoadSequence(reader.ReadText(), asPlayer: true); break;
            case RoomMessage.RpcLoadSequenceAsSpectator: LoadSequence(reader.ReadText(), asPlayer: false); break;
            case RoomMessage.RpcSetShootParams:
                Manager.OnShot();
                Replay(reader.ReadShot());
                break;
            case RoomMessage.RpcSetScore: Manager.ShowScore(reader.ReadByte(), reader.ReadByte()); break;
            case RoomMessage.RpcSetMatchEnded: Manager.FromServerMatchEnd(reader.ReadMember<ResultType>()); break;
        }
    }

    /// <summary>
    /// Loading the stadium has held up the game. A click on "Cancel" from that time is heard only now, and a finger may still be on it.
    /// </summary>
    IEnumerator<Wait> WalkOut()
    {
        yield return Wait.RealSeconds(SecondsForLastClick);
        yield return Wait.Until(() => Touches.First is null);
        if (Manager.Expects(RoomMessage.RpcStartInitialTransitionScenes)) Run(Manager.WalkOut(OnTransitionFinished));
    }

    void OnTransitionFinished()
    {
        Debugger.Log(OnlineMatchMNG.LogTag, "Partido inicializado, transición inicial finalizada");
        CmdInitialTransitionFinished();
    }

    void LoadSequence(string playname, bool asPlayer)
    {
        m_pendingShoots.Clear();
        m_simulating = true;
        Manager.TakeTurn(asPlayer);
        Run(Manager.LoadPlay(playname, RivalStrength));
    }

    void Replay(Shot shot)
    {
        if (!m_simulating)
        {
            m_simulating = true;
            BallController.Instance.OnTouchSwipeFinishedSimulated(
                shot.TargetPos, shot.PathStartPoint, shot.SwipeMode, shot.EffectDirection, shot.MaxEffectDistance);
        }
        else if (m_pendingShoots.Count < MostPendingShots) m_pendingShoots.Enqueue(shot);
    }

    /// <summary>Time has stopped in the watched play: the next shot can be shown.</summary>
    public void OnSimulationFinished()
    {
        m_simulating = false;
        if (m_pendingShoots.TryDequeue(out var shot)) Replay(shot);
    }

    public static void Refuse(string why) => Debugger.LogError(OnlineMatchMNG.LogTag, $"Room message refused: {why}");
}
