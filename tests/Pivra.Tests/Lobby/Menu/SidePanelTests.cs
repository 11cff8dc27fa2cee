using Engine.Input;
using Engine.Objects;
using Halix;

namespace Pivra.Tests.Lobby.Menu;

public sealed class SidePanelTests : MenuTest
{
    [Fact]
    public void The_side_panels_step_aside_for_the_model_menu_and_still_answer_when_that_cut_a_slide_short()
    {
        ToLobby();
        var (settings, videos) = (UIManager.Instance.Get<UIRightSidePanel>()!, UIManager.Instance.Get<UIPrePurchasePanel>()!);
        World.Tap("Primary");
        Open(ModelType.Cat);
        Assert.False(settings.Object.ActiveSelf || videos.Object.ActiveSelf);

        Menu.HideCardboard();
        Settle();
        Tap("Primary");
        Assert.True(settings.IsCollapsed);
        Tap("Videos tab");
        Assert.False(videos.IsCollapsed);
    }
}
