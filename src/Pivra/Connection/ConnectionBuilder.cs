using Cardboard;
using Programming;

namespace Halix;

/// <summary>All of the code canvas that has to do with the hub: two stations of the flow, their dialogs, and the corner.</summary>
public static class ConnectionBuilder
{
    /// <summary>The recorder needs no hub, and would cover half of the dialog. So what that asks for waits until the child has recorded.</summary>
    private static bool IsRecording => AudioRecorder.Instance?.ActiveAudioRecorderDialog is not null;

    public static void Build(World world)
    {
        DeviceConnectionPanelTemplate.Build(world.PanelCanvas("Controls", CanvasOrder.Panels));

        var canvas = world.PanelCanvas("Connection", CanvasOrder.Connection);
        var checklist = CheckListTemplate.Build(canvas).GetComponent<UITranslateModifier>()!;
        var dialog = ConnectionDialogTemplate.Build(canvas).Dialog.VisibilityModifier;
        canvas.Following(() => canvas.Enabled = !IsRecording);
        world.CreateObject(nameof(ConnectionFlowController)).AddComponent<ConnectionFlowController>();

        var shades = world.Canvas("Connection shade", CanvasOrder.ConnectionShade);
        var shade = shades.Shade().With<CanvasGroup>();
        shades.Following(() =>
        {
            shade.Alpha = IsRecording ? 0 : MathF.Max(checklist.CurrentTime, dialog.CurrentTime);
            shade.Object.SetActive(shade.Alpha > 0);
        });
    }
}
