/*
 * Follows permission and feature answers from the plugin's text to the bridge's events, and
 * requests the other way. The first tests wire a bridge to a receiver by hand and pass messages
 * straight in; a later one starts the real managers around a fake plugin. Watch turns both kinds
 * of event into text in one shared list.
 */
using Modules.Common.Manager;
using Pivra.Ble.Permissions;

namespace Coding.Tests.Ble.Permissions;

public sealed class PermissionsTests : AppTest
{
    private readonly List<string> events = [];

    /// <summary>
    /// Names and numbers are both taken, even an undefined number such as 99. Spaces and the case
    /// of "false" don't matter, empty fields are skipped and extra ones ignored. Rows without an
    /// expected text stand for messages that raise nothing.
    /// </summary>
    [Theory]
    [InlineData("OnPermissionChanged|Microphone|True", "Microphone True")]
    [InlineData("OnPermissionChanged|30| false ", "Microphone False")]
    [InlineData("OnPermissionChanged|99|True", "99 True")]
    [InlineData("OnFeatureChanged|Bluetooth|True|more", "Bluetooth True")]
    [InlineData("OnFeatureChanged||Location||False", "Location False")]
    [InlineData("OnSomethingElse|1|True")]
    [InlineData("")]
    public void An_answer_of_the_plugin_raises_its_event(string message, params string[] expected)
    {
        var receiver = new NativeCallbackReceiver();
        Watch(new PermissionsBridge(new AndroidRequester(World.Platform.NativeClasses), receiver));

        receiver.OnNativeMessageReceived(message);

        Assert.Equal(expected, events);
    }

    /// <summary>
    /// Unlike spaces, the case of a name counts, so "location" fails. Each argument is tried for a
    /// permission and for a feature, and the parsing error must be kept as the inner exception.
    /// </summary>
    [Theory]
    [InlineData("location|True")]
    [InlineData("Camera|True")]
    [InlineData("Location")]
    [InlineData("Location|yes")]
    [InlineData("")]
    public void A_malformed_answer_fails_and_raises_nothing(string argument)
    {
        var receiver = new NativeCallbackReceiver();
        Watch(new PermissionsBridge(new AndroidRequester(World.Platform.NativeClasses), receiver));

        var error = Assert.Throws<PermissionsBridge.PermissionChangedException>(() => receiver.OnNativeMessageReceived($"OnPermissionChanged|{argument}"));

        Assert.Equal("Native input not in a valid format.", error.Message);
        Assert.NotNull(error.InnerException);
        Assert.Throws<PermissionsBridge.FeatureChangedException>(() => receiver.OnNativeMessageReceived($"OnFeatureChanged|{argument}"));
        Assert.Empty(events);
    }

    [Fact]
    public void The_managers_publish_the_bridge_to_the_plugin_while_they_run()
    {
        var plugin = new FakePermissionsPlugin();
        World.Platform.NativeClasses.Register("com.pivra.permissions.PermissionsPlugin", plugin);
        var callbacks = World.CreateObject("manager").AddComponent<NativeCallbackManager>();
        // The second argument is how a manager gets at others, so the callback manager is
        // initialized first and then handed to the permissions manager.
        callbacks.Initialize(new ManagerBundle([], _ => callbacks));
        var permissions = new NativePermissionsManager();
        permissions.Initialize(new ManagerBundle(permissions.DependencyTypes, _ => callbacks));
        // Only possible after Initialize; TearDown sets both static properties back to null.
        Watch(NativePermissionsManager.GetNativeReporter!);

        NativePermissionsManager.GetNativeRequester!.RequestPermission(PermissionType.Microphone);
        NativePermissionsManager.GetNativeRequester.RequestFeatureStatus(FeatureType.Bluetooth);
        // The answer is addressed by object and method name, as the plugin would do it, and the
        // step lets it arrive.
        World.Messages.Send("NativeCallbackReceiver", "OnNativeMessageReceived", "OnPermissionChanged|30|True");
        World.Step();

        // Enum values cross to the plugin as plain numbers, and the plugin is initialized before
        // the first request although the test never asks for it.
        Assert.Equal(["initialize", "permission 30", "feature status 10"], plugin.Calls);
        Assert.Equal(["Microphone True"], events);

        permissions.TearDown();
        Assert.Null(NativePermissionsManager.GetNativeReporter);
        Assert.Null(NativePermissionsManager.GetNativeRequester);
    }

    [Fact]
    public void Without_the_plugin_only_a_request_fails()
    {
        // Building the bridge must work with no plugin registered; the lookup fails only once a
        // request needs it.
        var bridge = PermissionsBridgeBuilder.GetDefault();

        Assert.Same(bridge, PermissionsBridgeBuilder.GetDefault());
        Assert.Throws<InvalidOperationException>(() => bridge.RequestPermission(PermissionType.Location));
    }

    private void Watch(INativeReporter reporter)
    {
        reporter.OnPermissionChanged += (permission, isGranted) => events.Add($"{permission} {isGranted}");
        reporter.OnFeatureChanged += (feature, isEnabled) => events.Add($"{feature} {isEnabled}");
    }

    /// <summary>
    /// Registered under the plugin's class name and called from there, so the names and parameters
    /// of its members have to match what the requester calls.
    /// </summary>
    private sealed class FakePermissionsPlugin
    {
        public List<string> Calls { get; } = [];

        public FakePermissionsPlugin Instance => this;

        public void Initialize() => Calls.Add("initialize");

        public void RequestPermission(int permission) => Calls.Add($"permission {permission}");

        public void RequestFeatureStatus(int feature) => Calls.Add($"feature status {feature}");
    }
}
