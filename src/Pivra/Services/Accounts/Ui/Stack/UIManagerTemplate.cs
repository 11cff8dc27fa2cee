/*
 * Puts the UIManager on a canvas of its own, already holding the safe-area helper of that canvas.
 */
using Cardboard;

namespace Kivo.Core.UI;

internal static class UIManagerTemplate
{
    public static void Build(EngineObject home)
    {
        var canvas = home.Canvas(CanvasOrder.Services);
        canvas.With<UIManager>(manager => manager.CanvasSafeAreaHelper = canvas.With<CanvasSafeAreaHelper>());
    }
}
