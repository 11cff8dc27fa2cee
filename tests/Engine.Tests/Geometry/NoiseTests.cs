using Engine.Geometry;

namespace Engine.Tests.Geometry;

public class NoiseTests
{
    [Fact]
    public void Noise_uses_its_range_and_never_jumps_also_across_zero()
    {
        var way = Enumerable.Range(-5000, 10000).Select(step => Noise.At(step * 0.01f, step * -0.007f)).ToArray();

        Assert.InRange(way.Min(), 0, 0.25f);
        Assert.InRange(way.Max(), 0.75f, 1);
        Assert.InRange(way.Zip(way.Skip(1), (one, next) => MathF.Abs(next - one)).Max(), 0, 0.02f);
    }
}
