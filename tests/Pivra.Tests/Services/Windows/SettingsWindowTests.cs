using Engine.Input;
using Engine.Platform;
using Kivo.Core.Legal;
using Kivo.Core.Localization;
using Kivo.Core.UI;

namespace Pivra.Tests.Services.Windows;

public sealed class SettingsWindowTests : WindowTest
{
    private DetailedPolicyPanel Details => The<DetailedPolicyPanel>();

    [Fact]
    public void TheSettingsSwitchTheSoundsAndLetOnlyAGrownUpOn_AndEscapeLeadsBackStepByStep()
    {
        Root.soundService.SfxEnabled = Root.soundService.MusicEnabled = true;
        OpenWindow();
        Tap("Room/Settings");
        var panel = The<SettingsPanel>();
        Tap("Music");
        Assert.Equal((true, false, false), (Root.soundService.SfxEnabled, Root.soundService.MusicEnabled, panel.LogoutButton.IsActiveAndEnabled));
        Assert.Equal((0, 48), (panel.SoundToggle.Icon.LocalPosition.X, panel.MusicToggle.Icon.LocalPosition.X));

        foreach (var isRight in new[] { false, true })
        {
            Tap("For grown-ups");
            AnswerGate(isRight);
            World.StepSeconds(1.5);
            Assert.Equal(isRight, Shows<PolicyPanel>());
        }

        Tap("Policy(Clone)");
        foreach (var screen in new UiStackableElement[] { Details, The<PolicyPanel>(), panel, The<LoginWindow>() })
        {
            Assert.True(screen.IsActiveAndEnabled);
            World.Strike(KeyCode.Escape);
            Assert.False(screen.IsActiveAndEnabled);
        }

        Assert.False(Shows<UIManager>());
    }

    [Fact]
    public void ChoosingALanguageClosesItsListAndRenewsTheEntries()
    {
        Ui.OpenPolicyPanel();
        Rest();
        Tap("Language(Clone)");
        var items = World.FindComponents<LanguageItemElement>();
        Tap(items.Single(item => item.CheckMark.ActiveSelf));
        Assert.Equal(("en_US", true), (LocalizationManager.Instance!.CurrentLocale.FullLocale, Shows<LanguageSelectionPanel>()));

        var german = items.Single(item => item.Locale.FullLocale == "de_DE");
        Tap(german);
        Assert.Equal((false, german.Locale.DisplayName), (Shows<LanguageSelectionPanel>(), The<LanguageElement>().Text.Text));
        Assert.Equal(
            Enum.GetValues<PolicyType>().SkipLast(1).Select(LocalizationManager.Instance.GetPolicyTitle),
            World.FindComponents<PolicyElement>().Select(entry => entry.Text.Text));
        Assert.True(Says("Nutzungs"));
    }

    [Fact]
    public void ALegalTextHoldsOnlyTheParagraphsInSight_AndKeepsItsPlaceWhenTheDeviceTurns()
    {
        Ui.OpenPolicyPanel();
        Details.Open(PolicyType.Privacy, splitIntoMultipleTexts: true);
        Assert.Equal([0, 0, 0, 0, 0], Details.Texts.Select(label => label.Color.A));
        Details.Close();
        Details.Open(PolicyType.NotoFont, splitIntoMultipleTexts: true);
        Rest();
        var height = Details.List.Content!.Height;
        Assert.Equal((3, 1f, 1f), (Details.Texts.Count(label => label.IsActiveAndEnabled), Details.Texts[0].Color.A, Details.List.VerticalNormalizedPosition));

        Hold(KeyCode.Down, frames: 20);
        World.Rotation.Orientation = ScreenOrientation.LandscapeRight;
        Rest();
        Assert.Equal(0.5, Details.List.VerticalNormalizedPosition, 0.03);
        Assert.Equal(("", height), (Details.Texts[0].Text, Details.List.Content.Height));

        Hold(KeyCode.Up, frames: 30);
        Assert.StartsWith("Some texts", Details.Texts[0].Text);
    }

    [Theory]
    [InlineData("https://www.maker.test/terms", 1)]
    [InlineData("file:///etc/passwd", 0)]
    public void OnlyLinksToTheWebOpen(string address, int opened)
    {
        var pages = new List<Uri>();
        World.Browser.Desktop = (page, _) => pages.Add(page);
        Ui.OpenPolicyPanel();
        Details.Open(PolicyType.TermsOfUse, splitIntoMultipleTexts: false);
        Rest();
        Tap(Details.Texts[1]);
        Details.Texts[0].Text = $"<link={address}>{string.Join(' ', Enumerable.Repeat("wwwwwwwwww", 12))}</link>";
        Tap(Details.Texts[0]);

        Assert.Equal(opened, pages.Count);
    }

    private void Hold(KeyCode key, int frames)
    {
        World.Input.Push(InputRecord.KeyPressed(key, source: 1));
        World.Step(frames);
        World.Input.Push(InputRecord.KeyReleased(source: 1));
        World.Step();
    }
}
