/*
 * Checks that changes of the adapter's power reach the app's receiver object, whether the daemon
 * reports them or the app has asked for them.
 */
using Engine.Objects;
using StandIns;
using StandIns.Permissions;

namespace Bluetooth.Tests;

public sealed class PowerTests : RadioTest
{
    [Fact]
    public void The_permissions_plugin_tells_the_adapters_power_unasked_and_tries_to_switch_it_on()
    {
        Serve();
        StartApp();
        var heard = World.CreateObject("NativeCallbackReceiver").AddComponent<Receiver>().Heard;
        var permissions = new PermissionsPlugin(World, new Phone(), Plugin);
        permissions.Initialize();

        Fake.Power(isOn: false);
        Until(() => heard is ["OnFeatureChanged|Bluetooth|False"]);

        Fake.RefusesPower = true;
        permissions.RequestFeature((int)PhoneFeature.Bluetooth);
        // A refused request is answered too, with a second False, so the caller isn't left
        // waiting.
        Until(() => heard is [_, "OnFeatureChanged|Bluetooth|False"]);

        Fake.RefusesPower = false;
        permissions.RequestFeature((int)PhoneFeature.Bluetooth);
        Until(() => heard.Count > 2);
        // Success may be told more than once, so each line after the two refusals is checked
        // instead of their number.
        Assert.All(heard.Skip(2), line => Assert.Equal("OnFeatureChanged|Bluetooth|True", line));
    }

    private sealed class Receiver : Component
    {
        public List<string> Heard { get; } = [];

        public void OnNativeMessageReceived(string line) => Heard.Add(line);
    }
}
