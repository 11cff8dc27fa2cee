/*
 * Plays a burst whose particles live half a second and checks that it still runs after 0.2 seconds
 * but has ended after 0.55.
 */
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class ParticleTests
{
    [Fact]
    public void A_burst_plays_until_its_last_particle_is_gone()
    {
        var world = TestWorld.Create();
        var burst = world.CreateObject("confetti").AddComponent<ParticleBurst>(made => made.Lifetime = 0.5f);
        Assert.False(burst.IsPlaying);

        burst.Play();
        world.StepSeconds(0.2);
        Assert.True(burst.IsPlaying);
        world.StepSeconds(0.35);
        Assert.False(burst.IsPlaying);
    }
}
