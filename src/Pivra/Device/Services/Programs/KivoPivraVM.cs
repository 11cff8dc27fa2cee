namespace KivoDeviceSDK;

/// <summary>Shows canvases, keeps numbered variables and runs the strips that are stored in the hub.</summary>
public sealed partial class KivoPivraVM : KivoService, IKivoBaseVM
{
    public KivoPivraVM(Builder builder)
        : base(builder)
    {
        Subscribe(Mode.Status);
        Subscribe(Mode.Variable);
    }

    public enum Mode
    {
        Status = 0,
        Canvas = 1,
        Variable = 2,
    }

    public override string ServiceName => "PivraVM";

    private void Subscribe(Mode mode) => UpdateInputFormat(new KivoInputFormat(
        ConnectInfo.PortID,
        ConnectInfo.Type,
        (int)mode,
        DefaultInputFormatDelta,
        DefaultInputFormatUnit,
        DefaultInputFormatEnableNotifications));
}
