namespace KivoDeviceSDK;

/// <summary>Hears of a packet that was given up instead of being sent.</summary>
public interface IPacketDropFeedback
{
    void OnDropped();
}
