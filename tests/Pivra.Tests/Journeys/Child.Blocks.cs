using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Modules.SnapSystem;
using Programming;

namespace Pivra.Tests.Journeys;

internal sealed partial class Child
{
    /// <summary>The only one of that type on the canvas.</summary>
    public IBlock Find(string typeName) => Blocks.Single(block => block.Definition.TypeName == typeName);

    /// <summary>Takes a block out of the palette, as do the next three.</summary>
    public IBlock PutBehind(IBlock block, string typeName) => Snap(typeName, PhysicalDirection.Left, PointOf(block, PhysicalDirection.Right));

    public IBlock PutInside(IBlock loop, string typeName) => Snap(typeName, PhysicalDirection.Left, PointOf(loop, PhysicalDirection.Right, SnapSurface.Inner));

    /// <summary>Into its first value.</summary>
    public IBlock PutUnder(IBlock block, string typeName) => Snap(typeName, PhysicalDirection.Up, PointOf(block, PhysicalDirection.Down));

    /// <summary>Opens the slider of its last value, and pulls the knob to the middle.</summary>
    public void SetHalfway(IBlock block)
    {
        Tap(() => World.PointOn(block.RootEngineObject!.GetComponentsInChildren<LiteralInput>().Last()));
        World.StepSeconds(1);
        World.Drag("AdornerArea/Knob", onto: "AdornerArea/Way");
        World.StepSeconds(0.5);
        World.Strike(KeyCode.Escape);
    }

    /// <summary>Into the drop zone of the block that is being made.</summary>
    public void Pack(IBlock block)
    {
        World.Drag(Aim(() => World.PointOn(block.RootEngineObject!.Transform)), Aim(() => World.PointOn("CompositeBlockDropZone/Border")));
        World.StepSeconds(1);
    }

    public IBlock PutAside(string typeName)
    {
        var block = PullOut(typeName);
        LetGo(World.Screen.Size * new Vector2(0.75f, 0.7f));
        return block;
    }

    /// <summary>The type name of the one block that the child has made in that tab.</summary>
    public string OwnBlockIn(string tab)
    {
        Tap("Tabs/" + tab);
        World.StepSeconds(1);
        return Entries.Single(name => !name.StartsWith('/'));
    }

    private List<IBlock> Blocks => [.. World.FindComponents<SnapBlockView>().Where(view => view.Object.Path.StartsWith("ProgrammingCanvas/")).Select(view => view.SnapBlock).OfType<IBlock>()];

    private IEnumerable<string> Entries =>
        World.FindComponents<BlockPaletteView>().Select(entry => entry.Object.Name).Where(name => name.StartsWith("PaletteBlock")).Select(name => name["PaletteBlock".Length..]);

    private static SnapPoint PointOf(IBlock block, PhysicalDirection side, SnapSurface surface = SnapSurface.Outer) =>
        block.SnapPoints.First(point => point.Attributes.PhysicalDirection == side && point.Attributes.Surface == surface);

    private static Vector2 PixelOf(SnapPoint point) => CameraManager.Instance.ProgrammingCamera.WorldToScreen(point.AttachPoint!.Position).AsVector2();

    private IBlock Snap(string typeName, PhysicalDirection side, SnapPoint target)
    {
        var block = PullOut(typeName);
        var own = PointOf(block, side);
        LetGo(World.Input.Mouse.Position + PixelOf(target) - PixelOf(own));
        Assert.True(own.ConnectedTo == target, $"{own} hasn't snapped to {target}.");
        return block;
    }

    /// <summary>Looks through the tabs for it, and holds it clear of the screen's edges, where the canvas would slide.</summary>
    private IBlock PullOut(string typeName)
    {
        foreach (var tab in World.FindComponents<PaletteTabView>().TakeWhile(_ => !Entries.Contains(typeName)))
            Tap(() => World.PointOn(tab));

        var grip = Aim(() => World.PointOn(World.FindComponents<BlockPaletteView>().Single(entry => entry.Object.Name == "PaletteBlock" + typeName)));
        World.PressMouse(grip);
        for (var step = 1; step <= 5; step++)
            World.MoveMouse(grip + new Vector2(0, 35 * step));
        World.MoveMouse(World.Screen.Size * new Vector2(0.5f, 0.33f));
        World.StepSeconds(0.5);
        return (IBlock)World.FindComponents<SnapBlockView>().Single(view => view.DragProcess is not null).SnapBlock!;
    }

    private void LetGo(Vector2 place)
    {
        World.MoveMouse(place);
        World.Step(5);
        World.ReleaseMouse(place);
        World.StepSeconds(0.6);
    }
}
