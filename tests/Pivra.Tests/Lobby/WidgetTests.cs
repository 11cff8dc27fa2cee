/*
 * Checks that the version label adds its build in brackets on the third press.
 */
using Engine.Input;
using Engine.Ui;
using Engine.Ui.Building;
using Halix;
using Pivra.Tests.Shell;

namespace Pivra.Tests.Lobby;

public sealed class WidgetTests() : ShellTest(AppResources.Load())
{
    [Fact]
    public void The_version_shows_its_build_from_the_third_press_until_it_is_shown_anew()
    {
        var label = OnCanvas(canvas => canvas.Add<VersionNumberDisplay>("Version").Stretch()).GetComponent<Label>()!;
        var version = label.Text;

        World.Click(Middle);
        World.Click(Middle);
        Assert.Equal(version, label.Text);
        World.Click(Middle);
        Assert.StartsWith($"{version} (", label.Text);

        // Hiding and showing the object brings the plain version back, so the build lasts for one
        // showing at most.
        label.Object.SetActive(false);
        label.Object.SetActive(true);
        Assert.Equal(version, label.Text);
    }
}
