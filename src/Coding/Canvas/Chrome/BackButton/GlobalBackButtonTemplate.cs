using Cardboard;
using ZIB.Customization.Views;

namespace Programming;

/// <summary>A tongue of board that reaches in from the left, over the host's own button in that corner.</summary>
internal static class GlobalBackButtonTemplate
{
    private const float BeyondEdge = 24;

    public static void Build(EngineObject home)
    {
        var canvas = home.Canvas(CanvasOrder.GlobalBackButton);
        var slid = canvas.Place("Slid").TopLeft(top: 6, width: 108, height: 96);
        slid.Board("Tongue").Stretch(left: -BeyondEdge, right: 12);
        var button = slid.Button("GlobalBack", Sign.Back).TopLeft(left: Sizes.Gap, top: 10);
        button.With<SingleStep>();
        canvas.With<GlobalBackButtonView>(view => view.Button = button);
    }
}
