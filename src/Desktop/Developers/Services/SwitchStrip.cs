using System.Collections;
using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Routines;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using Kivo.Core.UI;
using StandIns.Services.Server;

namespace Desktop.Developers;

/// <summary>What can be done to the stand-in services. It lies over all but the services' windows, or the kill switch's alert would cover its own switch.</summary>
internal static class SwitchStrip
{
    public const float Height = 104;

    public static void Build(World world, Switches switches)
    {
        var canvas = world.Canvas("Switches", CanvasOrder.System - 1);
        canvas.Following(() => canvas.Order = world.FindComponent<UIManager>() is null ? CanvasOrder.System - 1 : CanvasOrder.Services - 1);
        var strip = canvas.Board("Strip")
            .AlongBottom(Height, bottom: Sizes.Gap, left: Sizes.Gap, right: Sizes.Gap).Row(Sizes.Gap, Border.Of(sides: Sizes.Wide, bottom: Sizes.Cut));
        AddLegend(strip, "The services", "for every app on this computer");
        AddSwitch(strip, "No network", "at once", () => switches.NoNetwork, isOn => switches.NoNetwork = isOn);
        AddSwitch(strip, "Kill switch", "from the next start", () => switches.KillSwitch, isOn => switches.KillSwitch = isOn);
        strip.Button("Expire tokens", Sign.Refresh, Paints.Orange).Captioned("Expire tokens").OnClick(switches.ExpireTokens);
    }

    private static void AddLegend(Transform strip, string name, string remark)
    {
        var legend = strip.Place("Legend").Column().GrowWide();
        legend.Text("Name", name, Letters.Body.Bold.OneLine);
        legend.Text("Remark", remark, Letters.Small.OneLine);
    }

    private static void AddSwitch(Transform strip, string name, string remark, Func<bool> read, Action<bool> write)
    {
        var toggle = strip.Switch(name);
        toggle.IsOn = read();
        toggle.ValueChanged += write;
        AddLegend(strip, name, remark);
        strip.World.Runner.StartRoutine(Follow(toggle, read));
    }

    /// <summary>Another app's window may flip it too.</summary>
    private static IEnumerator Follow(Toggle toggle, Func<bool> read)
    {
        while (toggle.IsAlive())
        {
            toggle.SetWithoutEvent(read());
            yield return Pause.RealSeconds(1);
        }
    }
}
