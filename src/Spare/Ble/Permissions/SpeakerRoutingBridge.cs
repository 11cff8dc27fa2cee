namespace Pivra.Ble.Permissions;

public sealed class SpeakerRoutingBridge
{
    /// <summary>Android routes sound to the speaker by itself, so this does nothing.</summary>
    public void RouteToSpeaker()
    {
    }
}
