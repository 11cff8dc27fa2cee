/*
 * Builds up a block of the child's own for a series of screens, from an empty definition to the
 * question before its deletion. Most steps first run the one before them on a fresh stage:
 * MakeBlock, HoldStripOverZone and DropStrip form a chain, from which LiftBlock and GoInside
 * branch off, and OpenPickers goes on from GoInside. The sound block starts anew from the sample,
 * and AskToDelete goes on from that. A change to an early step therefore shows in the screens that
 * build on it.
 */
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Sound.Devices;
using Programming;

namespace Tool.Screens;

/// <summary>The way of a block of the child's own: each screen goes on from an earlier one, as a child would.</summary>
internal static class OwnBlockScreens
{
    private const string Zone = "CompositeBlockDropZone/Border";

    public static IEnumerable<ListedScreen> All =>
    [
        new("own-block-new", MakeBlock),
        new("own-block-dropping", HoldStripOverZone),
        new("own-block-filled", DropStrip),
        new("own-block-lifted", LiftBlock),
        new("own-block-inside", GoInside),
        new("own-block-pickers", OpenPickers),
        new("own-block-sound", ReopenSoundBlock),
        new("own-block-delete", AskToDelete),
    ];

    private static void MakeBlock(Stage stage)
    {
        CodingScreens.ShowSample(stage);
        stage.World.StepSeconds(1);
        Tap(stage.World, "Tabs/ModelBlock");
        Tap(stage.World, "NewCompositeBlockButton(Clone)");
    }

    private static void HoldStripOverZone(Stage stage)
    {
        MakeBlock(stage);
        var world = stage.World;
        // The sequence whose first block lies highest on the canvas is the one that gets dragged.
        var block = CanvasHandler.Instance.CurrentProgrammingCanvasView.GetSequences().MaxBy(first => first.View!.GetWorldPosition().Y)!;

        // Clear of the zone, whatever the device shows of the sample.
        var camera = CameraManager.Instance;
        var grip = new Vector2(0.6f, 0.7f) * world.Screen.Size;
        // The point 0.75 right of and 0.3 below the block's position, less the world point now
        // under the grip, is how far the camera must move to bring the strip under the mouse.
        var away = block.View!.GetWorldPosition() + new Vector2(0.75f, -0.3f) - camera.ProgrammingCamera.ScreenToWorld(new Vector3(grip, 0)).AsVector2();
        camera.CameraWorldPosition += new Vector3(away, 0);

        var target = world.PointOn(Zone) + (new Vector2(-0.12f, 0.04f) * world.Screen.Size);
        world.PressMouse(grip);
        // The drag goes by way of the midpoint, and the button stays down, so the strip still
        // hangs over the zone when the screen is shown.
        world.MoveMouse(Vector2.Lerp(grip, target, 0.5f));
        world.MoveMouse(target);
    }

    private static void DropStrip(Stage stage)
    {
        HoldStripOverZone(stage);
        // HoldStripOverZone left the mouse over the zone, so letting go where it is drops the
        // strip there.
        stage.World.ReleaseMouse(stage.World.Input.Mouse.Position);
        stage.World.StepSeconds(0.5f);
    }

    private static void LiftBlock(Stage stage)
    {
        DropStrip(stage);
        var typeName = CompositeBlockDropHandler.CompositeBlockDefinition!.typeName;
        Tap(stage.World, "InputBlocker(Clone)");
        Tap(stage.World, "PaletteBlock" + typeName);
    }

    private static void GoInside(Stage stage)
    {
        DropStrip(stage);
        Tap(stage.World, Zone);
    }

    private static void OpenPickers(Stage stage)
    {
        GoInside(stage);
        Tap(stage.World, "CustomizeButton");
    }

    private static void ReopenSoundBlock(Stage stage)
    {
        CodingScreens.ShowSample(stage);
        var world = stage.World;
        // The product of the two sines makes a tone that swells and fades and stays within ±0.6.
        // It has to be fed in before Record is tapped.
        world.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.6 * Math.Sin(1400 * time) * Math.Sin(4 * time) };
        world.StepSeconds(1);
        foreach (var name in (string[])["Tabs/UserSounds", "NewSoundBlockButton(Clone)", "Controls/Record", "Controls/Stop", "Close"])
            Tap(world, name);
        // Takes the last definition, and so relies on the newly recorded block standing at the end
        // of the list.
        Tap(world, "PaletteBlock" + CanvasHandler.Instance.CurrentProject!.Project.compositeBlockDefinitions[^1].typeName);
    }

    private static void AskToDelete(Stage stage)
    {
        ReopenSoundBlock(stage);
        Tap(stage.World, "DeleteButton(Clone)");
    }

    private static void Tap(World world, string name)
    {
        world.Tap(name);
        world.StepSeconds(1);
    }
}
