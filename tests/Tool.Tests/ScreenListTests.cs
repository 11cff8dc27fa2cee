/*
 * Shows each listed screen on three devices and expects Flaws.Of to find nothing; a further test
 * makes flaws on purpose to prove that they are found. Devices pairs each screen size with a
 * culture, and its keys are crossed with the screen names to make the cases.
 */
using System.Globalization;
using Cardboard;
using Engine.Platform;
using Engine.Ui.Building;
using Kivo.Logger;
using Pivra.Localization;
using Tool.Screens;

namespace Tool.Tests;

public sealed class ScreenListTests
{
    /// <summary>The tablet is the narrowest, so all languages are tried there.</summary>
    private static readonly Dictionary<string, (Screen Screen, string Culture)> Devices = new()
    {
        ["desktop"] = (Stage.Desktop, "en-US"),
        ["tablet"] = (new Screen(1024, 768, 132), "de-DE"),
        ["phone"] = (Stage.Phone, "en-US"),
    };

    public static MatrixTheoryData<string, string> Screens => new(ScreenList.All.Select(screen => screen.Name), Devices.Keys);

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_screen_stands_without_flaws(string name, string device)
    {
        using var stage = new Stage(Devices[device].Screen, CultureInfo.GetCultureInfo(Devices[device].Culture));
        stage.Show(ScreenList.Named(name));

        // The list is filled before the language changes below, so these flaws belong to the
        // device's own culture.
        var flaws = Flaws.Of(stage.World).ToList();
        if (device == "tablet")
            flaws.AddRange(LocalizationUtilities.GetSupportedLanguages().SelectMany(FlawsIn));

        // Distinct names a flaw once, even if several languages report it in the same words.
        Assert.Equal("", string.Join('\n', flaws.Distinct()));

        IEnumerable<string> FlawsIn(string culture)
        {
            // The stage stays the same for all languages, so the new texts need these steps to
            // settle before they are judged.
            stage.Speak(CultureInfo.GetCultureInfo(culture));
            stage.World.Step(2);
            return Flaws.Of(stage.World);
        }
    }

    [Fact]
    [MayLog("Out of glue")]
    public void An_error_in_the_apps_log_a_text_that_overflows_and_a_tiny_button_are_flaws()
    {
        using var stage = new Stage(Stage.Desktop, CultureInfo.InvariantCulture);
        var canvas = stage.Table();
        canvas.Text("Shrinks", "Quite long", Letters.Body.OneLine).Center(width: 80, height: 30);
        canvas.Text("Overflows", "Much too long for this", Letters.Body.OneLine).Center(width: 80, height: 30);
        canvas.Button("Tiny", Sign.Close).Square(40);
        LogManager.GetLogger<ScreenListTests>().Error("Out of glue");
        stage.World.Step();

        // Exactly three flaws are expected, in this order. "Shrinks" has the same 80 by 30 box as
        // "Overflows" but a shorter text, and must not be reported.
        Assert.Collection(
            Flaws.Of(stage.World),
            flaw => Assert.Contains("Out of glue", flaw),
            flaw => Assert.Contains("Stage/Overflows", flaw),
            flaw => Assert.Contains("Stage/Tiny", flaw));
    }
}
