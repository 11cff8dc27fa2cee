using Engine.Objects;
using Halix;

namespace Pivra.Tests.Tutorials;

/// <summary>Looks at the palette in every frame of a tutorial that is drawn. A step may uncover it, but not for a moment between two others.</summary>
internal sealed class PaletteWatch
{
    private const int Moment = 10;

    private readonly World world;
    private int brightFrames = Moment;

    public PaletteWatch(World world)
    {
        this.world = world;
        world.Phases.Drawing += Look;
    }

    /// <summary>The actions before which it lit up.</summary>
    public List<int> Flashes { get; } = [];

    private void Look()
    {
        if (UIManager.Instance?.Get<TutorialPanel>() is not { IsActiveAndEnabled: true, PaletteBlocker: var cover })
            return;

        if (cover.IsActiveAndEnabled && brightFrames is > 0 and < Moment)
            Flashes.Add(world.FindComponent<TutorialController>()!.CurrentStepIndex);
        brightFrames = cover.IsActiveAndEnabled ? 0 : brightFrames + 1;
    }
}
