/*
 * Tests the paged connection hints by themselves, on a canvas put together by Build instead of in
 * a running connection. PrepHints starts a wait that EndHints cancels, and NextHint turns the
 * pages until it opens the parental gate.
 */
using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using Halix;
using Kivo.Core.UI;

namespace Pivra.Tests.Connection;

public sealed class ConnectionHintsTests : WholeAppTest
{
    [Fact]
    public void Hints_come_after_a_while_unless_ended_and_the_last_leads_to_the_gate()
    {
        Whole.ToLobby();
        var hints = Build();
        hints.PrepHints();
        World.StepSeconds(1);
        hints.EndHints();
        World.StepSeconds(1);
        hints.PrepHints();
        // Had the first wait gone on, the hints would be out by now, 16.5 seconds after it began.
        // Counted from the second PrepHints they come between 14.5 and 15.5 seconds.
        World.StepSeconds(14.5);
        Assert.False(hints.HintsGroup.ActiveSelf);

        World.StepSeconds(1);
        Assert.Equal((true, false), (hints.HintsGroup.ActiveSelf, hints.HeadlineObj.ActiveSelf));
        for (var page = 0; page < 3; page++)
        {
            Assert.Equal((ConnectionLocalization.HintsContent[page], hints.HintSprites[page]), (hints.HintsOutput.Text, hints.ConnectionIllustration.ShownSprite));
            Assert.Null(World.FindComponent<ParentalGateWindow>());
            // The third call finds no further page, so it opens the gate and shows HintWeb.
            hints.NextHint();
        }

        Assert.NotNull(World.FindComponent<ParentalGateWindow>());
        Assert.Equal(ConnectionLocalization.HintWeb, hints.HintsOutput.Text);
    }

    private ConnectionHints Build()
    {
        var canvas = World.Canvas("Hints", CanvasOrder.Dialog);
        var group = canvas.Place("Group");
        return canvas.With<ConnectionHints>(made =>
        {
            (made.HintsGroup, made.HeadlineObj) = (group.Object, canvas.Child("Headline"));
            (made.NextBtn, made.HintsOutput) = (group.Button("Next", Sign.Next), group.Text("Hint", "", Letters.Body));
            made.ConnectionIllustration = canvas.Picture(Sign.Hub);
            // One sprite for each page that the test turns, in the same order as the texts.
            made.HintSprites = [World.Sprite(Sign.Power), World.Sprite(Sign.Bluetooth), World.Sprite(Sign.Globe)];
        });
    }
}
