/*
 * Sends permission and feature requests through the app's default bridge to a plugin backed by a
 * simulated phone, and collects the answers as text.
 */
using Pivra.Ble.Permissions;
using StandIns;
using StandIns.Permissions;

namespace Coding.Tests.Ble.Permissions;

/// <summary>The app's requests to the simulated phone.</summary>
public sealed class PermissionsPluginTests : AppTest
{
    private readonly Phone phone = new();
    private readonly List<string> answers = [];
    private readonly PermissionsBridge bridge;

    public PermissionsPluginTests()
    {
        _ = new PermissionsPlugin(World, phone);
        bridge = PermissionsBridgeBuilder.GetDefault();
        bridge.OnPermissionChanged += (permission, isGranted) => answers.Add($"{permission} {isGranted}");
        bridge.OnFeatureChanged += (feature, isEnabled) => answers.Add($"{feature} {isEnabled}");
    }

    [Fact]
    public void Every_request_is_answered_in_the_next_frame_with_the_owners_decision()
    {
        phone.Granted.Clear();
        phone.SwitchedOn.Clear();
        bridge.RequestPermissionStatus(PermissionType.Microphone);
        bridge.RequestFeature(FeatureType.Bluetooth);
        // Answers may come only with the next step, never inside the request itself.
        Assert.Empty(answers);
        World.Step();

        // The refusal affects only new requests. Bluetooth was switched on while the owner still
        // agreed, so its status stays True.
        phone.OwnerAgrees = false;
        bridge.RequestPermission(PermissionType.Location);
        bridge.RequestFeatureStatus(FeatureType.Bluetooth);
        World.Step();

        Assert.Equal(["Microphone False", "Bluetooth True", "Location False", "Bluetooth True"], answers);
    }
}
