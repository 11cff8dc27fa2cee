using Cardboard;

namespace Halix;

internal static class TitleTemplate
{
    public static void Build(World world)
    {
        var title = world.PanelCanvas("Title", CanvasOrder.Title).Place("Panel").Stretch();
        title.Table();
        var bar = title.LoadingBar("Bar").Bottom(bottom: 40, width: 480);
        var opening = new Clip(0.5f)
            .Move<CanvasGroup>("Alpha", Curve.Linear(0, 1, 0.5f, 0), static (group, alpha) => group.Alpha = alpha)
            .Call<UITitlePanel>(0.2f, static _ => UITitlePanel.PlayLobbyMusic());
        var gate = title.Animated(new AnimatorPlan()
            .Takes(ParameterKind.Trigger, "Open").State(UITitlePanel.ClosedState).State("Open", opening).Go(UITitlePanel.ClosedState, "Open", Condition.Is("Open")));
        title.Panel<UITitlePanel>(panel => (panel.LoadingBar, panel.GateAnimator) = (bar, gate));
    }
}
