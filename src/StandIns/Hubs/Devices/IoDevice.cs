using Engine.Drawing;
using StandIns.Hubs.Messages;
using StandIns.Hubs.Motors;

namespace StandIns.Hubs.Devices;

/// <summary>A device at its place. What it reads is the hub's state, and what it's told shows there.</summary>
/// <param name="Motors">None on a device that doesn't drive.</param>
internal sealed record IoDevice(IoKind Kind, HubState Hub, Socket Socket, MotorGroup? Motors = null)
{
    public Color Light
    {
        get => Hub.Lights.GetValueOrDefault(Socket, Color.Black);
        set => Hub.Lights[Socket] = value;
    }

    /// <returns>The run that has begun, or null when the command is done at once: so is one that means nothing to the device.</returns>
    public Run? Execute(Command command, ref MessageReader data)
    {
        if (command != Command.DirectModeWrite)
            return Motors?.Execute(command, ref data);

        Kind.Modes.ElementAtOrDefault(data.Byte())?.Write?.Invoke(this, ref data);
        return null;
    }
}
