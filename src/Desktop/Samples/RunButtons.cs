using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui.Controls;
using Programming;
using StandIns.HubWindow;

namespace Desktop.Samples;

/// <summary>Plays the program, stops it, and brings all blocks into view.</summary>
internal sealed class RunButtons(Craft craft)
{
    private const float Size = 64;

    public void Build(Transform panel)
    {
        var place = Craft.Spot(panel, "Run", 0, 0, 3 * Size, Size);
        place.Pin(Vector2.One, new Vector2(-14, -14), place.SizeDelta);
        Add(place, "Fit", Craft.Blue, -1).Clicked += () => CameraManager.Instance.ZoomToFit();
        Add(place, "Play", Craft.Green, 1).Clicked += ExecutionManager.Instance.GlobalStart;

        var stop = Add(place, "Stop", Craft.Red, 0);
        stop.Interactable = false;
        stop.Clicked += ExecutionManager.Instance.GlobalStop;
        ExecutionEngine.Instance.RegisterExecutionStatusChangedAction((_, isRunning) => stop.Interactable = isRunning);
    }

    private Button Add(Transform place, string picture, Color paint, int column)
    {
        var button = craft.Button(place, picture, paint, column * (Size + 4), 0, Size, Size);
        craft.Lay(button.Transform, picture, 0, 2, 36);
        return button;
    }
}
