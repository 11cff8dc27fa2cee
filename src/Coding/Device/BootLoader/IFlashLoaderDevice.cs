using Pivra.Ble.Messages.BootLoader;

namespace KivoDeviceSDK;

/// <summary>A boot loader as whoever brings it new firmware sees it.</summary>
internal interface IFlashLoaderDevice
{
    event Action<UpstreamMessage>? OnReceivedMessage;

    /// <summary>Tells the sequence number of a request once it is written.</summary>
    event Action<int>? OnPacketSent;

    /// <param name="seqNr">Leads to <see cref="OnPacketSent"/>; without it nobody hears when the request is written.</param>
    void SendMessage(DownstreamMessage request, int? seqNr = null, bool useSoftAck = false);

    void Disconnect();
}
