using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;

namespace StandIns.Services.Native;

/// <summary>Shows an alert where the phone would: over all of the app, until it is answered.</summary>
internal static class NativeAlertScreen
{
    public static void Show(World app, NativeAlert alert) => app.Build(() =>
    {
        var canvas = app.Canvas("Native alert", CanvasOrder.System);
        canvas.Object.KeepAcrossScenes();
        alert.Answered += () => app.Destroy(canvas.Object);

        var dialog = canvas.Dialog("Alert");
        dialog.Paper.Picture(Sign.Question, size: 64);
        if (alert.Title.Length > 0)
            dialog.Heading(alert.Title);
        dialog.Message(alert.Message);
        dialog.Answers.Button("No", Sign.Close, Paints.Grey).Captioned(alert.NoText).OnClick(() => alert.Answer(isYes: false));
        dialog.Answers.Button("Yes", Sign.Tick, Paints.Green).Captioned(alert.YesText).OnClick(() => alert.Answer(isYes: true));
        dialog.Root.Animated(Plans.Dialog).SetTrigger(Plans.Show);
    });
}
