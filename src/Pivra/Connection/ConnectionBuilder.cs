using Cardboard;

namespace Halix;

/// <summary>All of the code canvas that has to do with the hub: two stations of the flow, their dialogs, and the corner.</summary>
public static class ConnectionBuilder
{
    public static void Build(World world)
    {
        DeviceConnectionPanelTemplate.Build(world.PanelCanvas("Controls", CanvasOrder.Panels));

        var canvas = world.PanelCanvas("Connection", CanvasOrder.Connection);
        var checklist = CheckListTemplate.Build(canvas).GetComponent<UITranslateModifier>()!;
        var dialog = ConnectionDialogTemplate.Build(canvas).Dialog.VisibilityModifier;
        world.CreateObject(nameof(ConnectionFlowController)).AddComponent<ConnectionFlowController>();

        var shades = world.Canvas("Connection shade", CanvasOrder.ConnectionShade);
        var shade = shades.Shade().With<CanvasGroup>();
        shades.Following(() =>
        {
            shade.Alpha = MathF.Max(checklist.CurrentTime, dialog.CurrentTime);
            shade.Object.SetActive(shade.Alpha > 0);
        });
    }
}
