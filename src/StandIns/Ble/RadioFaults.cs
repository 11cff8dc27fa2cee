namespace StandIns.Ble;

/// <summary>What can go wrong between the phone and one device. Everything may be switched at any time.</summary>
public sealed class RadioFaults
{
    /// <summary>The device can't be heard; a connection breaks off after a moment.</summary>
    public bool IsOutOfReach { get; set; }

    /// <summary>Every packet of the app is given up.</summary>
    public bool DropsPackets { get; set; }

    /// <summary>Seconds that every packet takes longer, either way.</summary>
    public double Delay { get; set; }
}
