using System.Numerics;
using Engine.Input;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.OwnBlocks;

/// <summary>Base of tests that make and change blocks of the child's own, with the mouse.</summary>
public abstract class OwnBlockTest : ProjectTest
{
    protected const string Window = "CompositeBlockDropZone/Border";

    /// <summary>A pixel of the canvas with nothing on it.</summary>
    protected static readonly Vector2 Ground = new(1200, 400);

    protected static CompositeBlockDropZone Zone => CompositeBlockDropZone.Instance!;

    /// <summary>The project's only one.</summary>
    protected static PCompositeBlockDefinition OwnBlock => Assert.Single(Project.compositeBlockDefinitions);

    protected static bool IsAnyLifted => EditedBlockCanvas.Instance!.IsPaletteBlockHighlighted;

    protected static string StripsOf(PCanvas canvas) =>
        string.Join(" | ", canvas.positionedSequences.Select(strip => string.Join(' ', strip.PositionedObject.instructions.Select(block => block.operation))));

    protected static BlockPaletteView? EntryOf(string typeName) => PaletteManager.Instance.GetBlockPaletteViewFromType(typeName);

    /// <summary>Taps it, and lets all that follows come to rest.</summary>
    protected void Tap(string name) => Tap(World.PointOn(name));

    protected void Tap(Vector2 pixel)
    {
        World.Click(pixel);
        World.StepSeconds(1.2f);
    }

    protected void MakeBlock()
    {
        Tap("Tabs/ModelBlock");
        Tap("NewCompositeBlockButton(Clone)");
    }

    protected void OpenZoneOf(string typeName)
    {
        Tap("Tabs/ModelBlock");
        Tap("PaletteBlock" + typeName);
    }

    /// <summary>Drags it into the zone with all that hangs from it.</summary>
    /// <param name="offset">In pixels from the middle of the zone.</param>
    protected void Drop(IBlock block, Vector2 offset = default)
    {
        World.Drag(Grip(block), World.PointOn(Window) + offset);
        World.StepSeconds(1);
    }

    /// <summary>Takes a block of the open tab, and snaps it to the end of a strip.</summary>
    protected void PullOut(string typeName, IBlock behind)
    {
        if (PaletteManager.Instance.PaletteScrollView.SetHorizontalNormalizedPosition(EntryOf(typeName)!.RectTransform) is { } scrolling)
            World.Runner.StartRoutine(scrolling);
        World.StepSeconds(0.5f);
        var entry = World.PointOn("PaletteBlock" + typeName);
        var width = behind.View!.ContentView!.RectTransform.Width * ProgrammingScene.CanvasScale;
        World.Drag(entry, entry + new Vector2(0, 200), Pixel(behind.View.GetWorldPosition() + new Vector2(width + 0.8f, -0.77f)));
        World.StepSeconds(1);
    }

    /// <summary>In the open chooser, from the category of the icon that the block has.</summary>
    /// <returns>Its name.</returns>
    protected string ChooseAnotherIcon()
    {
        var old = OwnBlock.iconFilePath;
        var chooser = BigLibView.Instance!;
        var (category, names) = IconLibrary.Instance.IconBigLibrary().Categories
            .Select(each => each.Items.Select(item => item.ItemID).ToList()).Index().Single(each => each.Item.Contains(old!));
        var next = Math.Abs(names.IndexOf(old!) - 1);
        Tap(World.PointOn(chooser.CategoryContentTransform.Children[category]));
        Tap(World.PointOn(chooser.ItemContentTransform.Children[next]));
        Tap("Confirm");
        return names[next];
    }

    /// <summary>The buttons on a lifted entry want a second tap.</summary>
    protected void Confirm(string button)
    {
        Tap(button);
        Tap(button);
    }

    protected void Reopen()
    {
        var folder = Handler.ProjectLocation;
        Close();
        Open(folder);
    }

    protected bool IsShown(string name) => World.Find(name) is { ActiveInHierarchy: true };
}
