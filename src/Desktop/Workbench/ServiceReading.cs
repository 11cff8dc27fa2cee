using Engine.Ui;
using KivoDeviceSDK;

namespace Desktop.Workbench;

/// <summary>Shows what one IO device reports, for as long as it hangs on the hub.</summary>
internal sealed class ServiceReading : UiComponent
{
    private KivoValue? shown;

    public IKivoService Service { get; set; } = null!;

    public Label Port { get; set; } = null!;

    public Label Reading { get; set; } = null!;

    private int Mode => Service is IKivoTachoMotor motor ? motor.PositionModeNo : Service.DefaultInputFormat.Mode;

    private bool IsGone => Service.State == ServiceState.Disconnected || Service.Device.State < DeviceState.Connecting;

    protected override void OnCreated() => Service.UpdateCurrentInputFormatWithNewMode(Mode);

    protected override void OnUpdate()
    {
        if (IsGone)
        {
            World.Destroy(Object);
            return;
        }

        var value = Service.ValueForMode(Mode);
        if (value == shown || value == null)
            return;
        shown = value;
        Reading.Text = Describe(value);
        Port.Text = FindLetter();
    }

    /// <returns>That which stands on the hub; what is built in has none. The hub's first messages come before its ports are known.</returns>
    private string FindLetter()
    {
        var port = DevicePort.DevicePortFromNumber(Service.ConnectInfo.PortID, Service.Device).PortLabelString;
        return port.Length == 1 ? $"<b>{port}</b>" : " ";
    }

    private string Describe(KivoValue value) => Service switch
    {
        KivoVisionSensor => $"colour {value.RawValues[0]}, distance {value.RawValues[1]}",
        KivoRGBLight => $"colour {value.RawValues[0]}",
        _ => $"{value.RawValuesToString()} {Service.modeInformationForModeNo(value.Mode)?.Symbol}",
    };
}
