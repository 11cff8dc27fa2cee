/*
 * Checks the figures that tell how the app performs: frames and block steps per second, and the
 * number of textures and clips in memory. The frame counter depends on the feature manager, which
 * it gets through a bundle. The loaded counts are static, so those tests compare with the count at
 * their start and not with zero.
 */
using Engine.Drawing;
using Engine.Sound;
using Modules.Common.Features;
using Modules.Common.Manager;
using static Modules.Common.Features.FeatureManager;

namespace Coding.Tests.Framework.Features;

public sealed class FrameCounterTests : AppTest
{
    [Fact]
    public void It_counts_frames_and_block_steps_while_its_feature_is_on()
    {
        var features = World.CreateObject("Features").AddComponent<FeatureManager>();
        features.Initialize(null!);
        var counter = World.CreateObject("Counter").AddComponent<FrameCounter>();
        counter.Initialize(new ManagerBundle([typeof(FeatureManager)], _ => features));

        World.Step(19);
        // After 19 frames there is no measurement yet, and the speed reads 0.
        Assert.Equal(0, counter.FramesPerSecond);

        for (var frame = 0; frame < 30; frame++)
        {
            counter.BumpInstructionCounter();
            counter.BumpInstructionCounter();
            World.Step();
        }

        Assert.Equal(60, counter.FramesPerSecond, 0.01);
        // Two steps in each frame at 60 frames a second make 120.
        Assert.Equal(120, counter.ExecutionSpeed, 0.1);

        // Allows the feature for the mode None alone, which takes it from the active mode and so
        // disables the counter.
        features.Enable(Feature.FrameCounter, Mode.None);
        Assert.False(counter.Enabled);
    }

    [Fact]
    public void Textures_count_as_long_as_they_hold_memory()
    {
        var before = Texture.LoadedCount;
        var png = new PixelTexture(1, 1).ToPng();
        var packaged = PixelTexture.Packaged(() => png, "icon");
        // The one more is the texture made for the PNG; the packaged one doesn't count until its
        // pixels are read.
        Assert.Equal(before + 1, Texture.LoadedCount);

        Assert.Single(packaged.GetPixels());
        Assert.Equal(before + 2, Texture.LoadedCount);
        packaged.Unload();
        // Unloading twice must lower the count just once.
        packaged.Unload();
        Assert.Equal(before + 1, Texture.LoadedCount);
    }

    [Fact]
    public void Clips_count_as_long_as_they_hold_memory()
    {
        var before = AudioClip.LoadedCount;
        var clip = AudioClip.Create("beep", frames: 10, channels: 1, frequency: 8000);
        Assert.Equal(before + 1, AudioClip.LoadedCount);

        World.Destroy(clip);
        // The count is read after a frame, in which the destruction is carried out.
        World.Step();
        Assert.Equal(before, AudioClip.LoadedCount);
    }
}
