using Engine.Objects;
using Halix;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Journeys;

/// <summary>Base of tests in which a child goes a long way through the whole app.</summary>
public abstract class JourneyTest : WholeAppTest
{
    /// <param name="withIntroductions">For a child who has never seen the lobby.</param>
    private protected JourneyTest(bool withIntroductions = false)
    {
        Child = new Child(Whole);
        if (!withIntroductions)
            SkipIntroductions();
    }

    private protected Child Child { get; }

    protected SimulatedHub Hub => Whole.Hub;

    protected static void SkipIntroductions()
    {
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
    }

    /// <summary>The cat has a motor of her own, and each start of the app brings a new hub.</summary>
    protected void PlugInMotor() => Hub.Plug(Socket.D, IoType.TachoMotor);

    /// <summary>Whether that motor turns at any time in the next seconds.</summary>
    protected bool Turns(Socket socket, double within) => World.StepUntil(() => Hub.State.Motors[socket].Speed != 0, within);
}
