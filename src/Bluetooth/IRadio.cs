namespace Bluetooth;

/// <summary>All in which one plugin differs from another. It is called by one thread.</summary>
public interface IRadio
{
    RadioState State { get; }

    bool IsListening { get; }

    /// <summary>Seconds by which silences are measured. They needn't pass while nothing could be heard.</summary>
    double ListeningTime { get; }

    /// <summary>Said again and again, so that it also holds for a radio that has been off in between.</summary>
    void KeepListening(bool isWanted, GattFilter filter);

    /// <summary>Hands over what has been heard since the last call, with the id of each device.</summary>
    /// <returns>False when it is too early to say who has been silent.</returns>
    bool TellHeard(Action<string, Advertisement> hear);

    /// <param name="service">The one by which the app knows the device.</param>
    /// <param name="wantsHardAck">Whether the device is to acknowledge each packet that doesn't say otherwise.</param>
    IConnection Connect(string id, string service, bool wantsHardAck, GattFilter filter);
}
