using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using Halix;
using Pivra.Localization;
using Pivra.Services.Sync;
using Pivra.Tests.Services;
using Library = Tovmark.Localization.Localization;

namespace Pivra.Tests.Lobby.Menu;

public sealed class SettingsTests : MenuTest
{
    private SettingsMenu Settings => World.FindComponent<SettingsMenu>()!;

    [Fact]
    public void The_effects_slider_takes_the_blocks_along_and_the_others_stand_alone()
    {
        OpenSettings();
        World.Drag("Effects/Knob", by: new Vector2(-600, 0));
        Assert.Equal((1, 0, 0, 0), (Prefs.GetMusicVolume(), Prefs.GetSFXVolume(), Prefs.GetBlockVolume(), Settings.BlockSlider.Value));

        World.Drag("Blocks/Knob", by: new Vector2(350, 0));
        World.Drag("Music/Knob", by: new Vector2(-600, 0));
        Assert.Equal((0, 0, 1), (Prefs.GetMusicVolume(), Prefs.GetSFXVolume(), Prefs.GetBlockVolume()));
    }

    [Fact]
    public void A_reset_asks_first_keeps_the_childs_projects_and_turns_the_synchronisation_on()
    {
        OpenSettings();
        Complete(211);
        var (done, freePlay) = (DataStorage.GetActivity(211)!, FreePlay.ActivityDatas[0]);
        var project = FreePlayUtility.CreateProjectDuplicate(freePlay.GetProjectFolder(), updateCreationDate: true, destinationFolder: null, copyThumbnail: false);
        Tap("Advanced", "Automatic", "Reset", "Primary", "Advanced");
        Settings.ConfirmResetProgress();
        Assert.True(Prefs.GetActivityCompleted(done));
        Assert.False(Prefs.GetAutoSync());

        Tap("Reset");
        var confirm = World.PointOn("Progress/Confirm");
        World.Click(confirm);
        World.Click(confirm);
        Assert.True(Prefs.GetActivityCompleted(done));

        World.StepSeconds(1);
        Tap("Progress/Confirm");
        Assert.False(Prefs.GetActivityCompleted(done) || FreePlay.IsUnlocked());
        Assert.True(Prefs.GetAutoSync() && SynchronisationController.Instance.AutoSynchronisationEnabled && Settings.AutoSyncSwitch.IsOn && IsShown("Reset") && Settings.ResetDone.ActiveSelf);
        Assert.Contains(ZIBHub.Instance.GetProjectsForActivity(freePlay), folder => folder.FolderPath == project.FolderPath);
    }

    [Fact]
    public void Another_language_shows_at_once_also_in_the_legal_texts()
    {
        OpenSettings();
        Tap("Language");
        World.Tap(World.FindComponents<Label>().Single(label => label.Text == "Deutsch").Transform.Parent!);
        Tap("Primary");
        Assert.Contains(World.FindComponents<Label>(), label => label.Text == "Einstellungen");

        Tap("Policies/Terms", "Primary", "Policies/Privacy");
        var (legal, texts) = (World.FindComponent<SettingsLegal>()!, KivoIntegrationHandler.Instance.LocalizationManager);
        Assert.Equal("Datenschutz", legal.Headline.Text);
        Assert.Equal(texts.GetPolicyBody(Kivo.Core.Legal.PolicyType.Privacy).Skip(1), legal.ScrollContent.Object.GetComponentsInChildren<Label>().Skip(1).Select(label => label.Text));
    }

    [Fact]
    public void The_chosen_language_is_in_view()
    {
        OpenSettings();
        Tap("Language");
        var picker = Settings.LanguageSelectionGroup;
        picker.list.RectTransform.SizeDelta -= new Vector2(0, 400);
        var last = picker.toggleGroup.Object.GetComponentsInChildren<Toggle>()[^1];
        Assert.False(IsInView());

        last.IsOn = true;
        Tap("Primary", "Language");
        Assert.True(IsInView());

        bool IsInView() => picker.list.Viewport.ContainsScreenPoint(last.Transform.Position.AsVector2(), null);
    }

    [Fact]
    public void The_bold_headings_of_a_legal_text_become_paragraphs() => Assert.Equal(
        ["\n<size=30><b>One</b>", "<b>Two</b>", " rest</size>"],
        SettingsLegal.SplitUp(["<size=30><b>One</b></size> <b>Two</b>", " rest</size>"]));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_help_opens_only_behind_the_gate(bool isParent)
    {
        OpenSettings();
        Tap("Help");
        Assert.Null(Whole.Services.Tab.Address);

        World.AnswerGate(isParent);
        World.StepSeconds(2);
        Assert.Equal(isParent, Whole.Services.Tab.Address?.AbsolutePath.Contains("connection") == true);
    }

    [Fact]
    public void The_help_is_headed_like_its_button_in_every_language()
    {
        ToLobby();
        foreach (var culture in LocalizationUtilities.GetSupportedLanguages())
        {
            LocalizationManager.Instance.SetLanguage(culture);
            Assert.True(World.StepUntil(() => LocalizationManager.GetCulture("") == culture && !Library.IsChanging));
            World.Browser.Open(KivoIntegrationHandler.Instance.GetEndPointURL("connectionsupport", LocalizationManager.GetCulture(""), ContentType.Application));
            Assert.Equal(TextLocaliser.GetLocalisedString("Settings.Help"), Whole.Services.Tab.Page?.Heading);
        }
    }

    [Fact]
    public void The_firmware_of_the_last_hub_is_shown_without_a_hub()
    {
        Whole.Open(211);
        Whole.Leave();
        World.StepSeconds(1.5);
        var firmware = Settings.FirmwareNumber.Text;
        Assert.NotEmpty(firmware);

        Whole.Restart();
        Whole.ToLobby();
        World.StepSeconds(1.5);
        Assert.False(ZIBHub.DeviceConnectionController.IsConnected);
        Assert.Equal(firmware, Settings.FirmwareNumber.Text);
    }

    private void OpenSettings()
    {
        ToLobby();
        Tap("Primary");
    }
}
