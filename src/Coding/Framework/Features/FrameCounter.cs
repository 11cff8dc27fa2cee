/*
 * Samples every update while the frame counter feature is on and turns the samples into figures
 * that FrameCounterOverlay draws. Initialize takes the feature's present state and then follows
 * its toggles; OnFirstUpdate seeds the samples and shows the panel. After that each OnUpdate
 * records one frame and recomputes the rates. Frame figures come from a list cut to about five
 * seconds, execution speed from a ring of the last 20 counts.
 */
using Modules.Common.Manager;
using Pivra;
using Feature = Modules.Common.Features.FeatureManager.Feature;

namespace Modules.Common.Features;

/// <summary>Measures frame rate, memory and executed block steps while its feature is on.</summary>
public sealed class FrameCounter : Component, IManager, IDeveloperPanel
{
    private const int CalcFPSForLastXFrames = 20;
    private const float RecordedSeconds = 5;
    private const float LongestFrameDelta = 0.35f;

    private static readonly ClassWide<FrameCounter> Registered = new();
    private static readonly ClassWide<List<object>> Printed = new(() => []);

    private readonly FrameCounterOverlay overlay = new();
    private readonly List<FrameInfo> frameInfos = [];
    private readonly long[] pastInstructionCounts = new long[CalcFPSForLastXFrames];
    private readonly float[] pastInstructionTimes = new float[CalcFPSForLastXFrames];
    /// <summary>
    /// The next slot to overwrite in both arrays, which belong together index by index. It holds
    /// the oldest sample.
    /// </summary>
    private int pastICindex;
    private long instructionCounter;
    private FeatureManager featureManager = null!;

    /// <summary>Null before the coding component has started.</summary>
    public static FrameCounter Instance => Registered.Value;

    /// <summary>More objects whose texts the overlay shows.</summary>
    public static List<object> PrintMe => Printed.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(FeatureManager)];

    public float FramesPerSecond { get; private set; }

    /// <summary>In seconds, among the frames of the last 5 seconds.</summary>
    public float MaxDeltaTime { get; private set; }

    /// <summary>In megabytes.</summary>
    public float Ram { get; private set; }

    /// <summary>In megabytes a second, among the frames of the last 5 seconds.</summary>
    public float MaxRamRate { get; private set; }

    /// <summary>Block steps a second.</summary>
    public double ExecutionSpeed { get; private set; }

    private float RealTime => (float)World.Clock.RealTime;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        featureManager = bundle.GetManager<FeatureManager>();
        featureManager.OnFeatureToggled += FeatureToggled;
        // The event only tells of later switches, so the present state has to be read here.
        Enabled = featureManager.FeatureIsEnabled(Feature.FrameCounter);
    }

    public void TearDown()
    {
    }

    /// <summary>
    /// The count only grows. UpdateExecutionSpeed works with differences, so it needs no reset
    /// between frames.
    /// </summary>
    public void BumpInstructionCounter() => instructionCounter++;

    public void Draw(DeveloperGui gui) => overlay.Draw(gui, this, featureManager.FeatureIsEnabled(Feature.ResourceCount));

    protected override void OnFirstUpdate()
    {
        // OnUpdate reads the last entry to find the time since then, and would fail on an empty
        // list.
        frameInfos.Add(new FrameInfo(RealTime, 0, 0));
        DeveloperScreen.Show(this);
    }

    protected override void OnUpdate()
    {
        var now = RealTime;
        var sinceLast = now - frameInfos[^1].RecordedTime;
        // The clock's delta is taken for ordinary frames, but after a gap of more than 0.35
        // seconds the measured real time counts, so a hang of 2 seconds shows up as 2.
        var delta = sinceLast > LongestFrameDelta ? sinceLast : World.Clock.Delta;

        var previousRam = Ram;
        Ram = GC.GetTotalMemory(forceFullCollection: false) / 1_000_000f;
        // The first sample has nothing to compare with; without this case the whole memory in use
        // would count as growth in one frame.
        var ramRate = previousRam <= 0 ? 0 : (Ram - previousRam) / delta;

        frameInfos.Add(new FrameInfo(now, delta, ramRate));
        UpdateFrameRate(now);
        UpdateExecutionSpeed(now);
    }

    private void FeatureToggled(Feature feature, bool isOn)
    {
        if (feature == Feature.FrameCounter)
            Enabled = isOn;
    }

    private void UpdateFrameRate(float now)
    {
        // With 21 entries the newest 20 leave out the seed from OnFirstUpdate, whose delta of 0
        // would raise the frame rate.
        if (frameInfos.Count <= CalcFPSForLastXFrames)
            return;

        MaxDeltaTime = 0;
        MaxRamRate = 0;
        var newestDeltas = 0f;
        for (var i = frameInfos.Count - 1; i >= 0; i--)
        {
            var frame = frameInfos[i];
            if (frameInfos.Count - i <= CalcFPSForLastXFrames)
                newestDeltas += frame.DeltaTime;
            MaxDeltaTime = Math.Max(MaxDeltaTime, frame.DeltaTime);
            MaxRamRate = Math.Max(MaxRamRate, frame.RAMRate);

            // The first frame that is too old still counts and stays in the list, and those before
            // it are dropped. So the list stays short and at least one entry remains for the next
            // OnUpdate.
            if (frame.RecordedTime < now - RecordedSeconds)
            {
                frameInfos.RemoveRange(0, i);
                break;
            }
        }

        // The inverse of the mean delta: 20 frames of 0.02 seconds sum up to 0.4, the mean is 0.02
        // and the result 50.
        FramesPerSecond = 1 / (newestDeltas / CalcFPSForLastXFrames);
    }

    private void UpdateExecutionSpeed(float now)
    {
        var i = pastICindex;
        // Slot i was written 20 updates ago, so it must be read before it is overwritten below.
        // 600 more steps in 0.4 seconds give about 1500 a second. The tiny addend keeps the
        // divisor above zero when no time has passed.
        ExecutionSpeed = (instructionCounter - pastInstructionCounts[i]) / (now - pastInstructionTimes[i] + 0.000001);
        pastInstructionCounts[i] = instructionCounter;
        pastInstructionTimes[i] = now;
        pastICindex = (i + 1) % CalcFPSForLastXFrames;
    }

    private readonly record struct FrameInfo(float RecordedTime, float DeltaTime, float RAMRate);
}
