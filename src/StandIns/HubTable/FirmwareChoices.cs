/*
 * Builds a dialog with two ways to bring the simulated hub into a state that calls for an update,
 * and one way to leave it alone. Each choice acts on the hub and closes the dialog. Build returns
 * the dialog's root inactive, so the caller shows it by activating it.
 */
using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>The ways to give the app a hub that needs an update.</summary>
internal sealed class FirmwareChoices(SimulatedHub hub)
{
    /// <returns>Inactive until somebody opens it. It closes by itself.</returns>
    public RectTransform Build(Transform canvas)
    {
        var dialog = canvas.Dialog("Firmware choices", width: 440);
        // Only hides the dialog, which can therefore be opened again without being rebuilt.
        void Close() => dialog.Root.Object.SetActive(false);

        dialog.Heading("Firmware");
        AddChoice(dialog, "Make it old", Sign.Undo, Paints.Blue, "The hub restarts with an old firmware, for which the app has an update.")
            .OnClick(hub.InstallOldFirmware).OnClick(Close);
        dialog.Paper.Rule().GrowWide();
        // Whether this can be chosen is settled once, while building: a hub whose model updates
        // while connected has the button disabled.
        AddChoice(dialog, "Get it stuck", Sign.Warning, Paints.Red, "As if an update had broken off: it stays in its boot loader until one succeeds.")
            .OnClick(hub.GetStuckInBootLoader).OnClick(Close).Interactable = !hub.Model.UpdatesWhileConnected;
        dialog.Answers.Button("Leave it", Sign.Close, Paints.Grey).Captioned("Leave it").OnClick(Close);

        dialog.Root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop(Dialogs.BoardPath)));
        return dialog.Root.Inactive();
    }

    /// <summary>
    /// Puts the explanation after the button on the paper and returns the button, so that the
    /// caller can attach what it does.
    /// </summary>
    private static Button AddChoice(Dialog dialog, string caption, Sign sign, Color paint, string outcome)
    {
        var button = dialog.Paper.Button(caption, sign, paint).Captioned(caption).Sized(width: 240);
        dialog.Paper.Text("Outcome", outcome, Letters.Small.Centered);
        return button;
    }
}
