/*
 * Tries out the models' text format, the rules for what can be built, the planning of pages and
 * the drawing of poses. Most tests write a tiny model as one string, which Read turns into a Model
 * for ModelRules, PagePlanner or Studio. Shipped feeds the names of the real models to the theory
 * here and to the one that checks their pictures.
 */
using System.Numerics;
using SkiaSharp;
using Tool.Models;
using Tool.Models.Pictures;
using Tool.Models.Rules;

namespace Tool.Tests;

public sealed class ModelTests
{
    private const string Hub = "hub -3..3 0..4 -2..2";

    public static TheoryData<string> Shipped => [.. ModelShelf.Shipped.Names];

    [Theory]
    [MemberData(nameof(Shipped))]
    public void EveryShippedModelCanBeBuilt(string name) => Assert.Empty(new ModelRules(ModelShelf.Shipped[name]).FindFaults());

    [Theory]
    [InlineData("red block 0..2 0..1 0..2; red block 1.5..3 0..1 0..2", "no room for the block of line 3")]
    [InlineData("red block 0..2 0..1 0..2; red block 0..2 1.5..2 0..2", "Nothing holds the block of line 3")]
    [InlineData("red block 0..2 0..1 0..2; red block 2..4 1..2 0..2", "Nothing holds the block of line 3")]
    [InlineData("red slope 0..2 0..3 0..3; red block 0..2 2..3 2..3", "Nothing holds the block of line 3")]
    [InlineData("red block 1..2 0..1 0..1 both; red block 2..3 0..1 0..1 both; red block 3..4 0..1 0..1 both", "more than 5 bricks")]
    [InlineData($"{Hub}; hub -3..3 4..8 -2..2", "the hub of line 3 is one too many")]
    [InlineData("sensor 0..3 0..2 0..1", "No cable gets from the sensor")]
    [InlineData($"group arm on B; {Hub}; in arm; red drum 3..4 1..3 -1..1 right", "\"arm\" is not on its drive")]
    [InlineData($"group arm on A; {Hub}; in arm; red drum 3..4 2..4 -1..1 right", "\"arm\" is not on its drive")]
    [InlineData($"group arm on A; {Hub}; red block 3..4 0..1 2..4; in arm; red block 3..4 1..3 -4..4 right", "\"arm\" can't turn")]
    [InlineData($"group arm on A 0..10; pose up arm=20; {Hub}; in arm; red drum 3..4 1..3 -1..1 right", "further than it swings")]
    [InlineData($"group wheel on A; {Hub} back; in wheel; red wheel -4..-3 0..4 -2..2 left", "would not drive as it is steered")]
    public void WhatCannotBeBuiltIsRefused(string lines, string fault) => Assert.Contains(fault, Assert.Single(new ModelRules(Read(lines)).FindFaults()));

    /// <summary>
    /// The fault is matched as a regular expression after the model's name and line number, so
    /// special characters in a new row would need escaping.
    /// </summary>
    [Theory]
    [InlineData("red brick 0..1 0..1 0..1", "\"brick\" is no shape")]
    [InlineData("red block 0..1.2 0..1 0..1", "on the grid")]
    [InlineData("red slope 0..1 0..1 0..1 up down", "right angle")]
    [InlineData("motor 0..2 0..2 0..3", "3 wide")]
    public void ALineThatCannotBeReadIsNamed(string line, string fault) =>
        Assert.Matches($"^Test, line 2: .*{fault}", Assert.Throws<FormatException>(() => Read(line)).Message);

    [Fact]
    public void AGroupTurnsAroundItsAxleAndCarriesWhatSitsOnIt()
    {
        var model = Read($"group arm on A; group hand on pin; {Hub}; in arm; red block 3..4 1..3 -4..4 right; in hand; red drum 4..5 1..3 2..4 right");

        var hand = model.Solids(Pose.AsBuilt.With("arm", -90))[^1];

        // The drum's middle starts at (4.5, 2, 3). The arm turns around the line y = 2, z = 0, so
        // -90 degrees carries the offset of 3 from z to y, giving (4.5, 5, 0). Rounding to halves
        // takes away the float error of the turn.
        Assert.Equal(new Vector3(4.5f, 5, 0), Vector3.Round(hand.Bounds.Middle * 2) / 2);
    }

    [Fact]
    public void AStepIsPartedAndTheModelTurnedWhereBricksWouldBeHidden()
    {
        var pages = PagePlanner.Plan(Read("red block -3..3 0..6 -3..3; ; blue drum 3..3.5 1..3 -1..1 right both"));

        // "both" makes two drums of one line, on opposite sides of the block. No single view shows
        // the two, so their step falls into two pages of one brick, the second seen from the other
        // side.
        Assert.Equal([(1, false), (1, false), (1, true)], pages.Select(page => (page.Added.Count, page.IsTurned)));
        Assert.True(pages[2].View.Toward.X < 0);
    }

    [Theory]
    [InlineData("sensor -1.5..1.5 4..6 1..2", 1)]
    [InlineData("red block -5..5 0..8 -3..-2; ; sensor -1.5..1.5 1..3 -4..-3 back", 2)]
    public void ACableGetsAPageForEachPlugWhereNoSideShowsBoth(string lines, int count)
    {
        var pages = PagePlanner.Plan(Read($"{Hub}; ; {lines}")).FindAll(page => page.Plugged is not null);

        // With two pages the device's plug comes first, and only the hub's page counts as
        // continued.
        Assert.Equal(count == 1 ? [(Plug.Hub, false)] : [(Plug.Device, false), (Plug.Hub, true)], pages.Select(page => (page.Plug, page.IsContinued)));
    }

    [Fact]
    public void ABrickThatNoSideShowsIsRefused() => Assert.Contains(
        "No side shows the block of line 4",
        Assert.Throws<FormatException>(() => PagePlanner.Plan(Read("red block -5..5 1..2 -5..5; ; blue block 0..1 0..1 0..1"))).Message);

    [Fact]
    public void ThePosesOfAFilmShareTheirFrame()
    {
        var model = Read("group arm on pin; blue block -2..2 0..4 -1..1; in arm; red drum -0.5..0.5 3..4 1..2; red block 0.5..8 3..4 1..2");

        var film = new Studio(model) { Size = new(120, 120), HasShadow = false }.Film([Pose.AsBuilt, Pose.AsBuilt.With("arm", 90)]);

        Assert.Equal(film[0].Info.Size, film[1].Info.Size);
        // Pixels run row by row from the top. The last blue pixel must keep its index, since the
        // block doesn't move; the raised arm must bring the first red pixel to an earlier index,
        // which means higher up. Both comparisons need pictures of equal size.
        Assert.Equal(Last(film[0], IsBlue), Last(film[1], IsBlue));
        Assert.True(Array.FindIndex(film[1].Pixels, IsRed) < Array.FindIndex(film[0].Pixels, IsRed));

        static int Last(SKBitmap picture, Predicate<SKColor> colour) => Array.FindLastIndex(picture.Pixels, colour);
        // Only opaque pixels with a clear lead of one colour count, so blended edges don't shift
        // the result.
        static bool IsBlue(SKColor pixel) => pixel.Alpha == 255 && pixel.Blue > pixel.Red + 50;
        static bool IsRed(SKColor pixel) => pixel.Alpha == 255 && pixel.Red > pixel.Blue + 50;
    }

    private static Model Read(string lines) => ModelText.Read("Test", "stage one\n" + lines.Replace(';', '\n'));
}
