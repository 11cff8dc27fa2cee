namespace KivoDeviceSDK;

/// <summary>What a sender that wants to hear of a dropped packet hands over with it.</summary>
public readonly struct PacketDroppingInfo(int group, IPacketDropFeedback feedback)
{
    /// <summary>The group that the BLE layer counts the packet to.</summary>
    public int Group { get; } = group;

    public IPacketDropFeedback Feedback { get; } = feedback;
}
