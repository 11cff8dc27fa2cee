using Pivra.Ble;

namespace KivoDeviceSDK;

/// <summary>What a sender that wants to hear of a dropped packet hands over with it.</summary>
public readonly struct PacketDroppingInfo(int group, IPacketDropFeedback feedback, SendFlags flags = SendFlags.None)
{
    /// <summary>The group that the BLE layer counts the packet to.</summary>
    public int Group { get; } = group;

    public IPacketDropFeedback Feedback { get; } = feedback;

    public SendFlags Flags { get; } = flags;
}
