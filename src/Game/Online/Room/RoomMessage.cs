namespace Game.Online;

/// <summary>What can be said in a room. On the line a message is this number, the entity's number in one byte, and its arguments.</summary>
public enum RoomMessage : uint
{
    // To the host, on the sender's own entity
    CmdSendMatchDataToServer = 0xD1C7CD2C,
    CmdImReady = 0x86D2FD26,
    CmdImReadyForNextPlay = 0x185507AA,
    CmdInitialTransitionFinished = 0xBA6DDDD2,
    CmdSendPlayResult = 0x5D7991F2,
    CmdSetShootParams = 0xEE51F89C,

    // From the host, to the device that owns the entity
    RpcLoadMatchScenes = 0x89BFD777,
    RpcStartInitialTransitionScenes = 0x209536AD,
    RpcLoadSequenceAsPlayer = 0x3C87AB89,
    RpcLoadSequenceAsSpectator = 0xFB407347,
    RpcSetShootParams = 0x9951ADF2,
    RpcSetMatchEnded = 0x39071AE8,
    RpcSetScore = 0x5C02E001,

    /// <summary>From the host to everybody: a mask of the entity's values that have changed, and those values.</summary>
    State = 0x00000001,
}
