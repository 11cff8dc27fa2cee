using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Kivo.Core.Configuration;
using Kivo.Core.UI;
using StandIns.Services.Browser;

namespace Pivra.Tests.Services.Accounts;

public class ServicesUiTests : AccountTest
{
    private readonly List<string> heard = [];

    public ServicesUiTests()
    {
        StartWithHands();
        Ui.WindowOpen += () => heard.Add("open");
        Ui.WindowClosed += () => heard.Add("closed");
    }

    private IIntegrationHubUIService Ui => Root.integrationHubUIService;

    /// <summary>
    /// Also finds a gate that is closed, so tests can still look at it afterwards.
    /// </summary>
    private ParentalGateWindow Gate => World.FindComponent<ParentalGateWindow>(withInactive: true)!;

    [Fact]
    public void TheGateTellsItsVerdictASecondAfterTheAnswer_ForEveryKindOfQuestion()
    {
        for (var round = 0; round < 12; round++)
        {
            // Rounds 0, 3, 6 and 9 answer wrongly and the other eight rightly.
            var isRight = round % 3 > 0;
            heard.Clear();
            ShowGate();
            AnswerGate(isRight);
            // A digit typed after the complete answer must not change the verdict.
            World.Type("1");
            // At 0.8 seconds the picture already shows the result but nothing has been reported.
            // Another 0.3 seconds passes the one-second mark.
            World.StepSeconds(0.8);
            Assert.Equal((0, isRight), (heard.Count, Gate.FieldBackground.Sprite == Gate.CorrectAnswerPicture));

            World.StepSeconds(0.3);
            Assert.Equal([isRight ? "IsParent" : "IsChild"], heard);
            Assert.Null(World.FindComponent<UIManager>());
        }
    }

    [Fact]
    [MayLog("ParentalGateWindow")]
    public void OnlyDigitsCount_AlsoAfterATapBesideTheField()
    {
        ShowGate();
        // The click lands outside the field, and typing must still reach it afterwards.
        World.Click(new Vector2(10, 10));
        World.Type("-");
        World.Type("x");
        Assert.Equal("", Gate.AnswerField.Text);

        AnswerGate(rightly: true);
        World.StepSeconds(1.1);
        Assert.Equal(["IsParent"], heard);
    }

    [Theory]
    [InlineData("button")]
    [InlineData("key")]
    [InlineData("key after the answer")]
    [InlineData("another gate")]
    [InlineData("hidden")]
    public void AGateThatIsLeftSaysSoOnce(string how)
    {
        ShowGate();
        World.StepSeconds(0.5);
        // The answer is right, but Escape follows within the second before the verdict, so the
        // cancellation has to win.
        if (how.EndsWith("answer", StringComparison.Ordinal))
            AnswerGate(rightly: true);

        if (how == "button")
            World.Tap("Back");
        else if (how == "another gate")
            Ui.ShowParentalGate(null);
        else if (how == "hidden")
            Ui.HideWindow();
        else
            World.Strike(KeyCode.Escape);
        // Two seconds are enough for a pending verdict to come through, which would show as a
        // second entry.
        World.StepSeconds(2);

        Assert.Equal(["UserCancelled"], heard);
        // Opening another gate cancels the first, and the new one stays on the screen.
        Assert.Equal(how == "another gate", Gate.IsActiveAndEnabled);
    }

    [Fact]
    public void TheGateKeepsClearOfANotch()
    {
        ShowGate();
        // The safe area starts at 200 of 2000 across and ends at 900 of 1000 up, which gives the
        // anchors 0.1 and 0.9. It reaches the right and lower edges, hence 1 and 0.
        World.Screen = new Screen(2000, 1000, 400, new Rect(200, 0, 1800, 900));
        World.Step();

        var safe = Gate.SafeAreaElements[0].RectTransform;
        Assert.Equal((new Vector2(0.1f, 0), new Vector2(1, 0.9f)), (safe.AnchorMin, safe.AnchorMax));
    }

    [Fact]
    public void ClosingAScreenRemovesThatScreen()
    {
        ShowGate();
        var manager = World.FindComponent<UIManager>()!;
        var (middle, top) = (Open("middle"), Open("top"));

        // The middle screen is closed while another lies on top, so nothing comes to the front.
        // Escape then closes the top one and must lead to the gate, not to the screen already
        // removed.
        middle.Close();
        Assert.Empty(heard);
        World.Strike(KeyCode.Escape);
        Assert.Equal((false, true), (top.IsActiveAndEnabled, Gate.IsActiveAndEnabled));

        middle.Open();
        top.Open();
        top.Close();
        // The single entry comes from the second round, where the middle screen was still open
        // under the top one.
        Assert.Equal(["middle in front"], heard);

        PlainScreen Open(string name)
        {
            // The shared list is handed over while the component is being made, and the screen
            // needs its manager before it opens.
            var screen = World.CreateObject(name, manager.Transform).AddComponent<PlainScreen>(made => made.Heard = heard);
            screen.SetContext(manager);
            screen.Open();
            return screen;
        }
    }

    [Fact]
    public void TheStartButtonSitsInItsCorner_AndAWindowWithoutScreensClosesAtOnce()
    {
        Settings<CoreConfiguration>().StartButtonSpawnLocation = CornerLocation.UpperRight;
        // With both elements switched off the window has no screen to show, so the tap yields
        // "open" and "closed" together.
        Settings<UiConfiguration>().useLoginElement = Settings<UiConfiguration>().useSettingsElement = false;
        Ui.ShowButton();
        Ui.SetButtonIdle(true);
        var button = Ui.GetStartButton()!;
        Assert.Equal((Vector2.One, new Vector2(-54), new Color(0.5f, 0.5f, 0.5f, 1)), (button.RectTransform.AnchorMin, button.RectTransform.AnchoredPosition, button.GetComponent<Image>()!.Color));

        World.Step();
        World.Tap(button);
        ShowGate();
        Ui.DestroyWindow();
        Ui.DestroyButton();

        // The gate adds just its cancellation when the window is destroyed, with no open or closed
        // event of its own.
        Assert.Equal(["open", "closed", "UserCancelled"], heard);
        Assert.Null(Ui.GetStartButton());
    }

    [Fact]
    public void AQuestionHearsNothingOfTheOneBefore()
    {
        Root.DialogPanel.Show("First", "?", "Yes", "No", () => heard.Add("ok"), () => heard.Add("cancel"));
        World.StepSeconds(0.5);
        World.Tap("Question/Cancel");

        var second = Root.DialogPanel.Show("Second", "?", "Yes", "No");
        World.StepSeconds(0.5);
        // The answer to the first question must not settle the second, which reuses the same
        // panel.
        Assert.False(second.IsDone);
        World.Tap("Question/Ok");

        Assert.True(Await(second));
        Assert.Equal(["cancel"], heard);
        Assert.False(Root.DialogPanel.IsActiveAndEnabled);
    }

    [Fact]
    public void TheTabsFormMakesAnAccountOfANameThatIsFree()
    {
        StandIns.Accounts.Add("Ada");
        var login = Id.Login(adult: true);
        // The form runs in a world of its own that shares the tab with the app, so typing here
        // doesn't reach the app's window.
        using var window = TestWorld.Create();
        window.Build(() => TabScene.Build(window, Tab));
        window.Step(3);

        window.Type("ada");
        window.Tap("Create");
        // "ada" collides with "Ada" because case doesn't count, so the page stays open.
        Assert.NotNull(Tab.Page);
        window.Tap("Name");
        // The field still holds "ada", so this makes "adam " and the trailing space has to be
        // trimmed.
        window.Type("m ");
        window.Strike(KeyCode.Enter);
        Await(login);

        Assert.Equal("adam", Root.profileService.UserProfile!.DisplayName);
        Assert.Empty(window.Log.Errors);
    }

    [Fact]
    public void EscapeClosesTheTab_AlsoWhileANameIsTyped()
    {
        _ = Id.Login(adult: true);
        using var window = TestWorld.Create();
        window.Build(() => TabScene.Build(window, Tab));
        window.Step(3);

        window.Type("a");
        // The name field has the focus and must not swallow the key.
        window.Strike(KeyCode.Escape);

        Assert.Null(Tab.Page);
    }

    private void ShowGate()
    {
        Ui.ShowParentalGate(result => heard.Add($"{result}"));
        // The gate needs one step before it can take input.
        World.Step();
    }

    private sealed class PlainScreen : UiStackableElement
    {
        public List<string> Heard { get; set; } = [];

        public override void Refocus() => Heard.Add(Object.Name + " in front");
    }
}
