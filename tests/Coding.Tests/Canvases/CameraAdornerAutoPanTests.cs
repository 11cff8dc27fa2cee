using System.Numerics;
using Engine.Ui;
using Programming;

namespace Coding.Tests.Canvases;

public sealed class CameraAdornerAutoPanTests : CanvasTest
{
    private readonly Editor editor;
    private int completions;

    public CameraAdornerAutoPanTests() => editor = new Editor(World.CreateObject("Editors").AddComponent<Engine.Ui.Canvas>().RectTransform);

    [Fact]
    public void Editor_and_canvas_move_together()
    {
        var (place, pointUnderMiddle) = (editor.ContainerRectTransform.Position, PointUnder(Middle));

        MakeRoom(new Vector3(80, -40, 0));
        World.StepSeconds(0.05);
        Assert.False(World.Input.EventSystem!.Enabled);
        World.StepSeconds(0.1);

        Assert.Equal(new Vector3(-80, -40, 0), editor.ContainerRectTransform.Position - place);
        Assert.True(Vector2.Distance(pointUnderMiddle, PointUnder(Middle + new Vector2(-80, -40))) < 1e-3);
        Assert.Equal((1, true), (completions, World.Input.EventSystem.Enabled));
    }

    [Fact]
    public void Without_animation_only_the_editor_moves_and_its_pointer_stays()
    {
        editor.AnimateToFit = false;
        var (place, pointer) = (editor.ContainerRectTransform.Position, editor.TopTriangleTransform.Position);

        MakeRoom(new Vector3(80, -40, 0));

        Assert.Equal(new Vector3(-80, -40, 0), editor.ContainerRectTransform.Position - place);
        Assert.Equal(new Vector3(0, -40, 0), editor.TopTriangleTransform.Position - pointer);
        Assert.Equal((Vector3.Zero, 0), (Camera.CurrentPosition, completions));
        World.Step();
        Assert.Equal(1, completions);
    }

    [Fact]
    public void An_editor_that_fits_or_is_gone_is_still_told_of()
    {
        MakeRoom(Vector3.Zero);
        World.Step();
        Assert.Equal(1, completions);

        MakeRoom(new Vector3(80, 0, 0));
        World.Destroy(editor.ContainerRectTransform.Object);
        World.StepSeconds(0.2);
        Assert.Equal(2, completions);
    }

    private void MakeRoom(Vector3 delta) => CameraAdornerAutoPan.Instance.MoveCameraToFitAdorner(editor, delta, () => completions++);

    private sealed class Editor(RectTransform canvas) : IAdornerPlaceable
    {
        public bool AnimateToFit { get; set; } = true;

        public RectTransform ContainerRectTransform { get; } = canvas.AddChild<RectTransform>("Container");

        public RectTransform TopTriangleTransform => field ??= ContainerRectTransform.AddChild<RectTransform>("Triangle");

        public RectTransform? BlockView => null;

        public IReadOnlyList<AdornerPanInformation> AdornerPanInformations => [];

        public Engine.Ui.Canvas AdornerCanvas => canvas.GetComponent<Engine.Ui.Canvas>()!;

        public RectTransform VisibleAreaTransform => ContainerRectTransform;

        public RectTransform LeftTriangleTransform => TopTriangleTransform;

        public void ResizeContainer(Vector2 newSize) => ContainerRectTransform.SizeDelta = newSize;

        public (Vector2 Current, IReadOnlyList<Vector2> Candidates) CalculateContainerSizes(bool onlyActiveAdornerSizes) => (ContainerRectTransform.SizeDelta, []);
    }
}
