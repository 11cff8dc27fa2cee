using Pivra.Ble.Permissions;

namespace Spare.Tests.Ble;

public sealed class EditorRequesterTests : AppTest
{
    [Fact]
    public void It_grants_everything_at_once()
    {
        var (receiver, events) = (new NativeCallbackReceiver(), new List<string>());
        var bridge = new PermissionsBridge(new EditorRequester(receiver), receiver);
        bridge.OnPermissionChanged += (permission, isGranted) => events.Add($"{permission} {isGranted}");
        bridge.OnFeatureChanged += (feature, isEnabled) => events.Add($"{feature} {isEnabled}");

        bridge.RequestPermissionStatus(PermissionType.Storage);
        bridge.RequestFeature(FeatureType.Location);

        Assert.Equal(["Storage True", "Location True"], events);
    }
}
