using Engine.Ui.Controls;
using Kivo.Core.UI;
using static Kivo.Core.UI.ControllerNavigation.Direction;

namespace Pivra.Tests.Services.Windows;

public sealed class RemoteControlTests : WindowTest
{
    public RemoteControlTests() => Remote.HasRemoteControl = true;

    private static ControllerNavigation Remote => ControllerNavigation.Instance!;

    [Fact]
    public void TheSelectionFollowsTheLinksAndPassesOverWhatIsHidden()
    {
        var found = new List<Selectable?>();
        Remote.OnSelectDown += found.Add;
        OpenWindow();
        Tap("Room/Settings");
        var panel = The<SettingsPanel>();

        Assert.Equal(["Sounds", "Music", "Music", "For grown-ups", "For grown-ups", "Sounds"], Move(DOWN, RIGHT, NONE, DOWN, DOWN, UP));
        Assert.Equal([panel.SoundToggle, panel.ForGrownUpsButton, null], found);

        panel.ForGrownUps();
        Rest();
        Assert.Equal(["Back", "Answer", "Back"], Move(NONE, DOWN, UP));

        The<ParentalGateWindow>().Back();
        panel.SoundToggle.Object.SetActive(false);
        Assert.Equal(["For grown-ups"], Move(DOWN));

        panel.LogoutButton.Navigation = new Navigation(Down: panel.LogoutButton);
        Assert.Null(Remote.SelectDown());
    }

    [Fact]
    public void AListScrollsToItsSelectedItem()
    {
        Ui.OpenPolicyPanel();
        Assert.Equal("Language(Clone)", Move([.. Enumerable.Repeat(DOWN, 7)])[^1]);
        The<PolicyPanel>().OpenLanguageMenu();
        Rest();
        var list = The<LanguageSelectionPanel>().List;

        Move([.. Enumerable.Repeat(DOWN, 15)]);
        var place = World.Input.EventSystem!.Selected!.Transform;
        Assert.Equal(list.Viewport.Rect.Center.Y, list.Viewport.PointToLocal(place.Position).Y, 0.5);

        Move([.. Enumerable.Repeat(DOWN, 30)]);
        Assert.Equal(0, list.VerticalNormalizedPosition, 0.001);
    }

    private List<string> Move(params ControllerNavigation.Direction[] directions) => directions.Select(direction =>
    {
        Remote.ProcessDirection(direction);
        return World.Input.EventSystem!.Selected!.Name;
    }).ToList();
}
