/*
 * Makes the hub list on demand and hands out the same one from then on. Initialize has to run
 * before GetHardwareDialog, which relies on the canvas made there. The dialog's own open and close
 * events switch the canvas on and off, and TearDown closes the dialog before it destroys the
 * canvas.
 */
using KivoDeviceSDK;
using Modules.Common.Manager;

namespace Pivra.Connection;

/// <summary>Keeps the one <see cref="IHardwareDialog"/>, on a canvas of its own.</summary>
public sealed class HardwareDialogFactory : Component, IManager
{
    private static readonly ClassWide<HardwareDialogFactory?> Registered = new();

    private HardwareDialogCanvas? hardwareCanvas;
    private HardwareDialog? currentDialog;

    /// <summary>None until it has been initialised.</summary>
    public static HardwareDialogFactory? Instance => Registered.Value;

    [Authored]
    public Template HardwareDialogCanvasTemplate { get; set; } = null!;

    [Authored]
    public Template HardwareDialogTemplate { get; set; } = null!;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle)
    {
        hardwareCanvas = World.Instantiate(HardwareDialogCanvasTemplate).GetComponent<HardwareDialogCanvas>();
        // Published after the canvas is made, so whoever finds an Instance can ask it for the
        // dialog.
        Registered.Value = this;
    }

    /// <param name="deviceManager">Only that of the first call counts.</param>
    public IHardwareDialog GetHardwareDialog(IKivoDeviceManager deviceManager, int sortingOrder)
    {
        var canvas = hardwareCanvas!;
        // Set before the early return, so a later caller's order also applies to the dialog that
        // already exists.
        canvas.SortingOrder = sortingOrder;
        if (currentDialog is not null)
            return currentDialog;

        currentDialog = World.Instantiate(HardwareDialogTemplate, canvas.Transform).GetComponent<HardwareDialog>()!;
        (currentDialog.HardwareDialogCanvas, currentDialog.DeviceManager) = (canvas, deviceManager);
        currentDialog.onDialogOpenCallback += () => canvas.Canvas.Enabled = true;
        currentDialog.onDialogCloseCallback += () => canvas.Canvas.Enabled = false;
        return currentDialog;
    }

    public void TearDown()
    {
        // With false, Close leaves the interaction's life span alone, but still calls the opener
        // back.
        if (currentDialog.IsAlive())
            currentDialog.Close(closedByUser: false);
        World.Destroy(hardwareCanvas?.Object);
    }
}
