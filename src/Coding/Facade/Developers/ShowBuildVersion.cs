using Kivo.Logger;
using Modules.Common.Features;
using Modules.Common.Manager;

namespace Programming;

/// <summary>Tells which build this is, on the developers' panel and in every log.</summary>
public sealed class ShowBuildVersion : Component, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<ShowBuildVersion>();

    [Authored]
    public Label BuildText { get; set; } = null!;

    public IReadOnlyList<Type> DependencyTypes => [typeof(FeatureManager), typeof(BluetoothDeviceManager)];

    public void Initialize(IManagerBundle bundle)
    {
        var build = bundle.GetManager<FeatureManager>();
        var sdk = bundle.GetManager<BluetoothDeviceManager>().DeviceManager?.SDKVersionInfo;
        BuildText.Text = string.Join(
            Environment.NewLine,
            "Build Versions: ",
            "ZIB: " + build.BuildVersion,
            "DIZ: " + build.DIZBuildVersion,
            "ZIB hash: " + build.CommitHash,
            "SDK Version: " + sdk?.Version,
            "SDK Build: " + sdk?.BuildNumber,
            "SDK Commit: " + sdk?.Commit,
            "SDK FW Compatiable: " + sdk?.V3FirmwareVersion);
        Logger.Warn(BuildText.Text);
    }

    public void TearDown()
    {
    }
}
