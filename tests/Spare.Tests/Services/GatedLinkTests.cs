using Cardboard;
using Engine.Input;
using Engine.Ui.Building;
using Pivra.Tests.Services;

namespace Spare.Tests.Services;

public class GatedLinkTests : AccountTest
{
    [Theory]
    [InlineData("https://maker.test/a", "desktop")]
    [InlineData("https://www.pivra.example/en-us/help/connection", "Help for grown-ups")]
    [InlineData("file:///etc/passwd", "")]
    public void ALinkOpensBehindTheGate_IfItIsAWebPage(string address, string shown)
    {
        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(false, "kivo-pivra", "en-US");
        StartWithHands();
        var heard = new List<string>();
        World.Browser.Desktop = (_, _) => heard.Add("desktop");
        var label = World.Canvas("Canvas", 0).Text("Link", $"<link=\"{address}\">Read more</link>", Letters.Body.Rich.Centered).TakingHits();
        label.With<LinkControllerWithParentalGate>();
        World.Step();

        World.Tap(label);
        Assert.Empty(heard);
        AnswerGate(rightly: true);
        World.StepSeconds(1.1);

        Assert.Equal(shown, string.Concat(heard) + Tab.Page?.Heading);
    }
}
