using Coding.Tests;
using Engine.Objects;
using Halix;

namespace Pivra.Tests;

/// <summary>Starts the coding component as the app does, and waits for it.</summary>
internal static class BridgeStart
{
    public static ZIBHub StartBridge(this World world)
    {
        world.AddNativeParts();
        var bridge = ZIBHub.Instance ?? world.AddBridge();
        bridge.InitZIB();
        Assert.True(world.StepUntil(() => bridge.IsZIBInitialized));
        return bridge;
    }

    /// <summary>One that hasn't started yet.</summary>
    public static ZIBHub AddBridge(this World world) => world.Instantiate(world.Resources.Load<Template>(HostBlueprints.ZIBHubPath)!).GetComponent<ZIBHub>()!;
}
