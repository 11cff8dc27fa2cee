/*
 * Checks what the main canvas view reports about its blocks and about pointers over it, and how
 * layers, input locks and tags act around it. Tests about kinds of block use Add, which names no
 * position; those about places use AddBlock with world coordinates. At the camera's starting zoom
 * 100 pixels make one world unit and Middle shows the world's origin, and the expected numbers
 * rest on that.
 */
using System.Numerics;
using Engine.Geometry;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;
using Modules.Common.Input;
using Modules.SnapSystem;
using Programming;

namespace Coding.Tests.Canvases;

public sealed class CanvasViewTests : CanvasTest
{
    private static IProgrammingCanvasView View => ProgrammingCanvasPropertyManager.Instance.MainCanvasView;

    [Fact]
    public void It_knows_what_stands_on_it()
    {
        var (start, motor, trigger, comment) = (Add("Start"), Add("MotorPower"), Add("StartOnTrue"), Add("Comment"));
        var (plugged, loose) = (Add("PlusOperator"), Add("PlusOperator"));
        // Joining makes motor part of start's strip, and plugging makes one operator part of
        // motor, so neither is listed as a root below. The trigger heads a strip of its own and so
        // counts among the sequences too.
        Join(start, motor);
        Plug((IDataBlock)plugged, motor, 0);

        Assert.Equal([start, trigger], View.GetSequences());
        Assert.Equal([trigger], View.GetTriggers());
        Assert.Equal([loose], View.GetExpressionRoots());
        Assert.Equal([comment], View.GetCommentBlocks());

        View.ClearCanvas();
        Assert.True(View.IsEmpty());
        Assert.Equal(default, View.CalculateCanvasContentWorldBounds());
    }

    [Fact]
    public void It_finds_its_blocks_on_the_screen()
    {
        AddBlock(-2, 1);
        var block = AddBlock(3, 0);

        // Blocks reach half a unit to each side of their position: across from -2 - 0.5 to 3 +
        // 0.5, and upwards from 0 - 0.5 to 1 + 0.5.
        Assert.Equal(Box.FromMinMax(new Vector3(-2.5f, -0.5f, 0), new Vector3(3.5f, 1.5f, 0)), View.CalculateCanvasContentWorldBounds());
        Assert.Equal(new Vector3(3, 0, 0), Camera.CalculateWorldBounds(block).Center);
        // 340 pixels are 3.4 units, inside the block that spans 2.5 to 3.5. Middle itself falls
        // into the gap between the two blocks.
        Assert.True(View.ScreenPointOverViews(Middle + new Vector2(340, 0), Camera.ProgrammingCamera));
        Assert.False(View.ScreenPointOverViews(Middle, Camera.ProgrammingCamera));
    }

    [Fact]
    public void A_pointer_over_a_panel_is_not_over_the_canvas()
    {
        var panel = World.CreateObject("Panel").AddComponent<Engine.Ui.Canvas>().Transform.AddChild<Image>("Button");
        World.Step();
        Assert.Equal((false, true), (IsOverCanvas(Middle), IsOverCanvas(new Vector2(10, 790))));

        World.Destroy(panel);
        World.Step();
        Assert.True(IsOverCanvas(Middle));
    }

    [Fact]
    public void The_preview_takes_its_content_out_of_sight_and_reach()
    {
        var content = World.CreateObject("Content").AddComponent<Image>();
        var inner = content.Transform.AddChild<Image>("Inner");

        ProgrammingCanvasPropertyManager.Instance.CompositePreviewCanvasView.SetAsChild(content.Transform);

        Assert.Equal((LayerManager.CompositePreviewLayer, false), (inner.Object.Layer, content.TakesHits || inner.TakesHits));
        // Bits 8 to 11 are the ones left out of the mask; all others are set.
        Assert.Equal(~(0b1111u << 8), LayerManager.LayerMask);
    }

    [Fact]
    public void No_pointer_gets_through_while_input_is_locked()
    {
        InteractionLocker.Instance.LockInteraction(this, 0.5f);
        World.Drag(Middle, Middle + new Vector2(100, 0));
        Assert.Equal(Vector3.Zero, Camera.CurrentPosition);

        World.StepSeconds(1);
        World.Drag(Middle, Middle + new Vector2(100, 0));
        // The lock of half a second has run out by now. The camera moves against the pointer, so
        // 100 pixels to the right take it one unit to the left.
        Assert.Equal(-1, Camera.CurrentPosition.X, 1e-3);
    }

    [Fact]
    public void A_hidden_object_is_tagged_with_those_directly_below_it()
    {
        var child = World.CreateObject("Child", World.CreateObject("Icon").Transform);
        var grandchild = World.CreateObject("Grandchild", child.Transform);

        CanvasUtility.HideOnCanvas(child.Parent!, hide: true);
        // Hiding goes through the parent, yet the tag lands on its direct child only; the
        // grandchild keeps its empty tag. Showing again writes "Untagged" and not an empty tag.
        Assert.Equal((false, "ZIBHidden", ""), (child.ActiveInHierarchy, child.Tag, grandchild.Tag));

        CanvasUtility.HideOnCanvas(child.Parent!, hide: false);
        Assert.Equal((true, "Untagged"), (child.ActiveInHierarchy, child.Tag));
    }

    /// <summary>
    /// The view gets its block before it joins the snap world, and the block is returned so that
    /// tests can compare it with what the canvas lists.
    /// </summary>
    private static IBlock Add(string typeName)
    {
        var block = BlockModelFactory.CreateBlock(typeName);
        var view = App.World.CreateObject(typeName).AddComponent<SnapBlockView>();
        view.SnapBlock = block;
        SnapSystemFacade.RealSnapBlockWorld.AddView(view);
        return block;
    }

    private bool IsOverCanvas(Vector2 point)
    {
        var hits = new List<Hit>();
        World.Views.FindHits(point, hits);
        // Only the first hit is handed on, as the one the pointer rests on; with no hit at all the
        // event carries null, which the canvas counts as its own ground.
        return View.IsPointOverCanvas(new PointerEventData(World.Input.EventSystem) { Hit = hits.Count > 0 ? hits[0] : null });
    }
}
