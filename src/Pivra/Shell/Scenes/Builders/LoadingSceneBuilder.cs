using Cardboard;

namespace Halix;

internal static class LoadingSceneBuilder
{
    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("Loading", CanvasOrder.Loading);
        var panel = canvas.With<LoadingPanel>();
        Add(ELoadingPanelType.Logo, LogoScreenTemplate.Build);
        Add(ELoadingPanelType.CardboardActivity, CardboardScreenTemplates.BuildActivity);
        Add(ELoadingPanelType.CardboardFreeplay, CardboardScreenTemplates.BuildFreePlay);
        Add(ELoadingPanelType.CreativeCanvas, CreativeCanvasScreenTemplate.Build);

        // The tiles on the screens only look like the menu's.
        canvas.Area("Blocker", Color.Clear).TakingHits();

        var tag = canvas.Board("Progress").Bottom(bottom: Sizes.Gap, width: 480, height: 68);
        panel.LoadingBar = tag.LoadingBar("Bar").AlongTop(height: 32, top: 13, left: 84, right: 68);
        tag.Spinner(size: 44).TopRight(right: 14, top: 7);
        panel.LoadingBar.ProgressText = tag.Text("Share", "0 %", Letters.Caption.OneLine).TopLeft(left: Sizes.Tight, top: 13, width: 72, height: 32);
        panel.LoadingBarVisibility = tag.Slide(fromY: -110, seconds: Motions.Quick);
        panel.LoadingBarVisibility.Reset(isReverse: false);

        // None shows before the panel has read which one it is to be.
        void Add(ELoadingPanelType type, Func<RectTransform, UILoadingScreen> build) =>
            panel.LoadingScreens.Add(new LoadingScreen(type, build(canvas.Place(type.ToString()).Stretch()).Inactive()));
    }
}
