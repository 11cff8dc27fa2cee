using System.Numerics;
using Engine.Geometry;
using Engine.Input;
using Modules.Common.Ui;
using Modules.SnapSystem;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Editors;

/// <summary>Base of tests that edit a value of a block in an open project.</summary>
public abstract class EditorTest : ProjectTest
{
    protected EditorTest()
    {
        Open(Store(CanvasOf()));
        Host.OnAdornerOpened += Opened.Add;
    }

    protected static IAdornerHandler Host => ZIBInterface.Instance!.AdornerHandler;

    /// <summary>What the host has been told of.</summary>
    protected List<IAdornerInfo> Opened { get; } = [];

    /// <summary>Of the parameter that is edited.</summary>
    protected LiteralInput Literal { get; private set; } = null!;

    /// <summary>What the parameter has taken.</summary>
    protected float Number => Convert.ToSingle(Literal.GetValue());

    protected AdornerContainerView Container => World.FindComponent<AdornerContainerView>()!;

    /// <summary>In pixels from the upper left.</summary>
    protected Rect Board => ScreenSpaceReporter.RectTransformToScreenSpace(Container.VisibleAreaTransform);

    /// <summary>A block whose one parameter is so.</summary>
    protected static IBlock BlockWith(ValueFlavourType flavour, float value = 0, float? min = null, float? max = null, string fill = "") =>
        BlockWith(new BuiltinValueFlavour(flavour), value, min, max, fill);

    protected static IBlock BlockWith(ValueFlavour flavour, float value = 0, float? min = null, float? max = null, string fill = "")
    {
        var parameter = new ParameterDefinition("seconds", ParameterValueType.Number, fill, new ConstantValueFlavourRule(flavour), value, min, max);
        var wait = (IInstructionBlockDefinition)BlockDefinitionManager.Instance.GetBlockDefinition("WaitForTime")!;
        return BlockModelFactory.CreateInstruction(new InstructionBlockDefinition(
            wait.TypeName, wait.Category, BlockShape.Regular, [parameter], false, 1, default, 0, null));
    }

    protected static Vector2 PixelOf(LiteralInput literal) => Pixel(literal.RectTransform.PointToWorld(new Vector3(literal.RectTransform.Rect.Center, 0)).AsVector2());

    protected static void Put(IBlock block)
    {
        ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(block, Vector2.Zero, Handler.CurrentProgrammingCanvasView);
        ValueFlavourManager.Instance.Updater.MarkAllAsDirty();
        ValueFlavourManager.Instance.UpdateFlavours();
    }

    /// <summary>Moves a block on the canvas until the value of a parameter lies at a pixel.</summary>
    protected void Aim(IParameter parameter, Vector2? pixel = null)
    {
        World.Step();
        Literal = World.FindComponents<LiteralInput>().Single(literal => literal.Parameter == parameter);
        var (view, way) = (parameter.Block.View!, (pixel ?? new Vector2(640, 560)) - PixelOf(Literal));
        SnapSystemFacade.RealSnapBlockWorld.PositionAndPlaceStrip(view, view.GetWorldPosition() + (way * CameraManager.Instance.PixelsToWorld));
        World.Step();
    }

    /// <summary>Puts the block on the canvas and taps a value of it.</summary>
    protected void EditValue(IBlock block, int parameter = 0, Vector2? at = null)
    {
        Put(block);
        Aim(block.Parameters[parameter], at);
        World.Tap(Literal);
        Settle();
    }

    protected void Switch()
    {
        World.Tap("Header/Switch");

        // Or the next would count as the second half of a double click.
        World.StepSeconds(0.6);
    }

    protected void Settle() => World.StepSeconds(0.2);

    /// <summary>Where a pointer meets an item that was reported to the host.</summary>
    protected Vector2 ReportedPixel(int item) => Opened[^1].AdornerItemScreenRects[item].Center is var center ? center with { Y = World.Screen.Height - center.Y } : default;

    protected void AssertOnScreenBesideLiteral()
    {
        var (board, literal) = (Board, PixelOf(Literal));
        var screen = new Rect(Vector2.Zero, World.Screen.Size);
        Assert.Equal(board, board.Intersection(screen.Grown(0.01f)), (one, other) => Vector2.Distance(one.Size, other.Size) < 0.01f);

        var isBelow = Container.TopTriangleTransform.Object.ActiveSelf;
        Assert.NotEqual(isBelow, Container.LeftTriangleTransform.Object.ActiveSelf);
        var (tip, anchor) = isBelow ? (Container.TopTriangleTransform, Literal.AdornerAttachPointBottom) : (Container.LeftTriangleTransform, Literal.AdornerAttachPointRight);
        Assert.InRange(Vector2.Distance(tip.Position.AsVector2(), Pixel(anchor.Position.AsVector2())), 0, 1);
        Assert.False(board.Contains(literal with { Y = screen.Height - literal.Y }));
    }
}
