using System.Numerics;
using Cardboard;

namespace Programming;

/// <summary>A board with a tip that points at the value.</summary>
internal static class AdornerContainerTemplate
{
    /// <summary>From the tip to the board.</summary>
    private const float TipLength = 14;

    /// <summary>The board is narrower than its place by so much on either side.</summary>
    private const float SideRoom = 7;

    private const float HeaderHeight = 58;
    private const float ButtonHeight = 48;

    private static readonly Template Separator = new("Separator", home => home.Place().Column(padding: Border.Of(sides: Sizes.Gap)).Rule());

    public static void Build(EngineObject home) => BuildBoard<AdornerContainerView>(home);

    public static void BuildWithHeader(EngineObject home)
    {
        var container = BuildBoard<AdornerContainerViewWithHeader>(home);
        container.AdornerArea.Stretch(top: HeaderHeight);

        var header = container.AdornerArea.Parent!.Add<AdornerContainerHeaderView>("Header").AlongTop(HeaderHeight)
            .Row(spacing: 5, Border.Of(sides: 9, top: 7, bottom: 3), along: Align.Center);
        header.Borderline = header.Rule().OutOfLine().AlongBottom(height: 2, bottom: -4, left: 10, right: 10);
        AddSwitch(header);
        AddBackspace(header);
        container.HeaderView = header;
    }

    /// <summary>Holds a key down for as long as its pushed look shows, which the keyboard may ask for too.</summary>
    public static void SinkWith(this Face key, Image pushed)
    {
        var sinking = key.GetComponent<Sinking>()!;
        pushed.Enabled = false;
        key.Following(() => sinking.Push = pushed.Enabled ? 1 : 0).With<Selectable>();
    }

    private static T BuildBoard<T>(EngineObject home) where T : AdornerContainerView, new()
    {
        var container = home.AddComponent<T>().Center(width: 240, height: 240).HeldAt(x: 0.5f, y: 1);
        var body = container.Place("Body").Stretch();
        var visible = body.Place("VisibleArea").Stretch(top: TipLength);
        var board = visible.Board("Board").Stretch(left: SideRoom, right: SideRoom);

        // It may lie on the palette, which is board too.
        board.Shadow().Tinted(Color.White.WithAlpha(0.7f)).Behind();

        var top = AddTip(visible.Place("TopTriangle").Top(top: -TipLength, width: 0, height: 0));
        var left = AddTip(visible.Place("LeftTriangle").Left(left: SideRoom - TipLength, width: 0, height: 0).Turned(90));

        container.Body = body;
        container.VisibleAreaTransform = visible;
        container.AdornerArea = board.Place("Room").Stretch(bottom: Sizes.Cut).Place("AdornerArea").Stretch();
        (container.TopTriangleTransform, container.LeftTriangleTransform) = (top, left);
        container.SeparatorTemplate = Separator;

        // It springs out of its tip.
        body.Following(() => body.Pivot = left.Object.ActiveSelf ? new Vector2(0, 0.5f) : new Vector2(0.5f, 1));
        body.Animated(Plans.Appearing(Motions.Quick, Motions.Pop(from: 0.8f)));
        return container;
    }

    private static RectTransform AddTip(RectTransform point)
    {
        point.Picture("Tip").Top();
        return point;
    }

    /// <summary>Two pictures in a well. That of the editor which is shown lies on yellow.</summary>
    private static void AddSwitch(AdornerContainerHeaderView header)
    {
        const float width = 118;
        const float half = (width - 8) / 2;

        var well = header.Well("Switch").Sized(width, ButtonHeight).Pressable(shrinksBy: 0.04f);
        well.With<Selectable>();
        var way = well.Place("Way").Stretch(left: 4 + (half / 2), right: 4 + (half / 2), top: 5, bottom: 3);
        var mark = way.Patch("Mark", Paints.Yellow).Center(width: half, height: ButtonHeight - 8);

        header.LeftAdornerIcon = way.Picture("Other", sprite: null).Left().HeldAt(0.5f, 0.5f);
        way.Picture("Pad", BodyParts.Sprite("icnEditorPad")).Right(width: 38, height: 38).HeldAt(0.5f, 0.5f);
        header.ChangeAdornerSlider = way.With<Slider>(slider => (slider.Knob, slider.Interactable) = (mark.RectTransform, false));
        header.ChangeAdornerScreenSpaceReporter = well.With<AdornerItemView>(item => item.HitArea = well);
    }

    private static void AddBackspace(AdornerContainerHeaderView header)
    {
        var key = header.Key("Backspace", Sign.Erase, Paints.Red).Sized(height: ButtonHeight).GrowWide();
        key.Sign!.Inset(0);
        header.BackspacePushedImage = key.Patch.Patch("Pushed", Paints.Shade.WithAlpha(0.15f));
        key.SinkWith(header.BackspacePushedImage);
        header.BackspaceScreenSpaceReporter = key.With<AdornerItemView>(item => item.HitArea = key.GetComponent<Image>()!);
    }
}
