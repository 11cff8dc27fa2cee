namespace StandIns.Hubs.Messages;

/// <summary>The first ones the app asks for; the last three the hub announces.</summary>
internal enum HubAction : byte
{
    SwitchOff = 0x01,
    Disconnect = 0x02,
    SwitchPortsOn = 0x03,
    SwitchPortsOff = 0x04,
    ShowBusy = 0x05,
    ShowReady = 0x06,
    Restart = 0x07,
    WillSwitchOff = 0x30,
    WillDisconnect = 0x31,
    WillGoIntoBootMode = 0x32,
}
