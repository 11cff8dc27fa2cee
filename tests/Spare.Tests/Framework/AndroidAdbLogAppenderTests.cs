using Kivo.Logger;

namespace Spare.Tests.Framework;

public sealed class AndroidAdbLogAppenderTests : AppTest
{
    private static readonly ILog Logger = LogManager.GetLogger<AndroidAdbLogAppenderTests>();

    [Fact]
    [MayLog("AndroidAdbLogAppenderTests")]
    public void The_devices_log_gets_a_short_tag_and_a_priority()
    {
        LogManager.RootLevel = LogLevel.DEBUG;
        var device = new DeviceLog();
        World.Platform.NativeClasses.Register("android.util.Log", device);
        LogManager.AddAppender(new AndroidAdbLogAppender(World.Platform.NativeClasses));

        Logger.Verbose("left out");
        Logger.Debug("");
        Logger.Warn("");
        Logger.Fatal("");

        Assert.Equal(["i Spare.Te", "w Spare.Te", "e Spare.Te"], device.Lines);
    }

    private sealed class DeviceLog
    {
        public List<string> Lines { get; } = [];

        public void I(string tag, string line) => Lines.Add("i " + tag);

        public void W(string tag, string line) => Lines.Add("w " + tag);

        public void E(string tag, string line) => Lines.Add("e " + tag);
    }
}
