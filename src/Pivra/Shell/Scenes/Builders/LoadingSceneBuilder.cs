using Cardboard;

namespace Halix;

internal static class LoadingSceneBuilder
{
    public static void Build(World world)
    {
        var canvas = world.Canvas("Loading", CanvasOrder.Loading);
        var panel = canvas.With<LoadingPanel>();
        foreach (var type in Enum.GetValues<ELoadingPanelType>()[1..])
        {
            var screen = canvas.Place(type.ToString()).Stretch().With<UILoadingScreen>();
            var cover = screen.Table();
            screen.EnterModifiers.Add(cover.Fade());
            panel.LoadingScreens.Add(new LoadingScreen(type, screen));
        }

        panel.LoadingBar = canvas.LoadingBar("Bar").Bottom(bottom: 40, width: 480);
        panel.LoadingBarVisibility = panel.LoadingBar.Fade();
    }
}
