namespace KivoDeviceSDK;

/// <summary>Shows canvases, keeps numbered variables and runs the strips that are stored in the hub.</summary>
internal sealed class KivoPivraVM : KivoService, IKivoBaseVM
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

    public abstract class VMCommand : KivoServiceCommand
    {
        protected VMCommand() => MayBeReplaced = false;

        public override IReadOnlyList<IOType> SupportedIOTypes { get; } = [IOType.JovIOTypePivraVM];
    }

    public sealed class SelectCanvasCommand : VMCommand
    {
        public int CanvasId { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode((byte)Mode.Canvas, (byte)CanvasId);
    }

    public sealed class SetVariableCommand : VMCommand
    {
        /// <summary>The variable's number.</summary>
        public byte Address { get; set; }

        /// <summary>In hundredths.</summary>
        public int Data { get; set; }

        public override CommandPayload MakeCommandPayload() =>
            WriteMode((byte)Mode.Variable, new PayloadBuilder(5).Put(Address).PutInt32(Data).GetBytes());
    }

    /// <summary>Asks to hear of a variable: the same message as to set it, without a value.</summary>
    public sealed class SubscribeToVariableCommand : VMCommand
    {
        public byte Address { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode((byte)Mode.Variable, Address);
    }

    public sealed class TriggerStripCommand : VMCommand
    {
        public byte StripId { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode((byte)Mode.Status, StripId);
    }
}
