using Engine.Clocks;

namespace Engine.Objects;

public sealed partial class World
{
    public const int FramesPerSecond = 60;

    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(1.0 / FramesPerSecond);

    /// <summary>A world whose time moves only by <see cref="Step"/>.</summary>
    public static World CreateStepped(WorldSetup? setup = null) =>
        new((setup ?? new WorldSetup { Random = new Random(1) }) with { Clock = new SteppedClockSource() });

    /// <summary>Runs frames of a sixtieth of a second each.</summary>
    public void Step(int frames = 1)
    {
        var source = Clock.Source as SteppedClockSource
            ?? throw new InvalidOperationException("Only a world made with CreateStepped can be stepped. Call RunFrame for one that follows the machine's clock.");
        for (; frames > 0; frames--)
        {
            source.Advance(FrameTime);
            RunFrame();
        }
    }

    public void StepSeconds(double seconds) => Step((int)Math.Ceiling(seconds * FramesPerSecond - 1e-6));

    /// <summary>Steps until the condition holds.</summary>
    /// <returns>Whether it held within the given time.</returns>
    public bool StepUntil(Func<bool> condition, double seconds = 10)
    {
        for (var frames = seconds * FramesPerSecond; frames > 0 && !condition(); frames--)
            Step();
        return condition();
    }
}
