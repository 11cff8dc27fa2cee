/*
 * Checks two mesh effects on an image by reading the drawn corners: a noise that splits the image
 * into columns and shifts them, and a fade that needs those columns to vary its alpha.
 */
using Engine.Drawing;
using Engine.Ui;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class ImageEffectTests : ImageEffectTest
{
    [Fact]
    public void Noise_cuts_the_space_between_the_borders_into_parts_and_wavers_across_them()
    {
        Image.Object.AddComponent<UIHorizontalNoise>(noise => noise.Parts = 2);
        var tops = DrawnCorners().Where(corner => corner.Position.Y > 0).Distinct().ToList();

        // The stretch between the borders runs from -40 to 30. Two parts of 35 put one new corner
        // at -5.
        Assert.Equal([-50, -40, -5, 30, 50], tops.Select(top => top.Position.X));
        Assert.Equal([0, 0.1f, 0.5f, 0.8f, 1], tops.Select(top => top.TexturePoint.X));
        Assert.All(tops, top => Assert.InRange(top.Position.Y, 50, 75));

        World.StepSeconds(0.3);
        // The list was copied before the step, so it still holds the old height.
        Assert.NotEqual(tops[2].Position.Y, DrawnCorners().First(corner => corner.Position is { X: -5, Y: > 0 }).Position.Y);
    }

    [Theory]
    [InlineData(0, new[] { 255, 255, 255, 255, 255 })]
    [InlineData(0.5f, new[] { 0, 0, 128, 255, 255 })]
    [InlineData(1, new[] { 0, 0, 0, 0, 0 })]
    public void The_fade_sweeps_from_left_to_right(float value, int[] alphas)
    {
        Image.Sprite = new Sprite(new PixelTexture(4, 4));
        Image.Object.AddComponent<UIHorizontalNoise>(noise => noise.Parts = 4);
        Image.Object.AddComponent<UIHorizontalFade>(fade => fade.TrailValue = 0.2f);
        Image.Object.AddComponent<UIFadeModifier>().DoAnimation(value);

        // Columns lie at quarters of the width; halfway, the middle one has 0.5 × 255, rounded to
        // 128.
        Assert.Equal(alphas, DrawnCorners().DistinctBy(corner => corner.Position.X).Select(corner => (int)corner.Color.ToBytes().A));
    }
}
