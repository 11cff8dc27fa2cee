using Engine.Drawing;
using StandIns.Ble;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Motors;
using StandIns.Hubs.Updates;

namespace StandIns.Hubs;

/// <summary>
/// A hub as a person sees and handles it. Set anything at any time: the hub notices and reports what the app has asked
/// to hear of.
/// </summary>
public sealed class HubState
{
    public string Name { get; set; } = "Hub";

    /// <summary>What runs on it. Another one takes effect at the next connection.</summary>
    public required Version Firmware { get; set; }

    public FirmwareUpdate Update { get; } = new();

    public bool IsButtonPressed { get; set; }

    /// <summary>In percent.</summary>
    public int Battery { get; set; } = 100;

    public bool IsOverheating { get; set; }

    /// <summary>How well phone and hub hear each other, in dBm.</summary>
    public int SignalStrength { get; set; } = -50;

    public RadioFaults Radio { get; } = new();

    /// <summary>Whether it blinks to show that the app has work for it.</summary>
    public bool IsBusy { get; internal set; }

    public int SpeakerVolume { get; internal set; } = 100;

    /// <summary>The number that the last app has left, to know the hub again.</summary>
    public int NetworkId { get; internal set; }

    /// <summary>The motors by where they are plugged in.</summary>
    public SortedList<Socket, Motor> Motors { get; } = [];

    /// <summary>The light that things give, black while they are off, by where they are plugged in.</summary>
    public SortedList<Socket, Color> Lights { get; } = [];

    /// <summary>What a picture in the app asks its owner to plug in. The hub itself doesn't know.</summary>
    public IoType? AwaitedPlug { get; set; }

    public Tilt Tilt { get; } = new();

    public ProgramMachine Programs { get; } = new();

    /// <summary>The colour in front of its colour sensors.</summary>
    public SensedColor Color { get; set; } = SensedColor.None;

    /// <summary>How far away the next thing in front of its sensors is: 0 is near, 10 is far.</summary>
    public int Distance { get; set; } = 10;

    /// <summary>How often something came near its sensors.</summary>
    public int Passings { get; set; }

    /// <summary>The light that comes back to its colour sensors, in percent.</summary>
    public int Reflection { get; set; }

    /// <summary>The light around its colour sensors, in percent.</summary>
    public int AmbientLight { get; set; } = 30;

    /// <summary>The last message that a sensor has sent by infrared light.</summary>
    public int InfraredMessage { get; internal set; }

    /// <summary>The pressed button of a remote control: 1, -1 or 127 for the red one; 0 for none.</summary>
    public int RemoteButton { get; set; }

    internal int Millivolts => 6000 + 30 * Battery;

    internal int Milliamperes
    {
        get
        {
            var drawn = 60;
            for (var i = 0; i < Motors.Count; i++)
                drawn += 3 * Math.Abs(Motors.GetValueAtIndex(i).Speed);
            return drawn;
        }
    }

    /// <summary>What it was told lasts until it is switched off.</summary>
    internal void ForgetSetUps()
    {
        Tilt.SetMounting((int)Orientation.Normal);
        foreach (var motor in Motors.Values)
            (motor.TimeToSpeedUp, motor.TimeToSlowDown) = (0, 0);
    }
}
