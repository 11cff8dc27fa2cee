/*
 * Measures a generated sine and compares the whole fault list, so an extra fault fails as surely
 * as a missing one. Each later row changes one value of the first: pitch 500 to 90, or fade-in
 * 0.02 to 1.5.
 */
using Tool.Sounds;
using Tool.Sounds.Measuring;
using Tool.Sounds.Synthesis;

namespace Tool.Tests;

public sealed class MeasurementTests
{
    [Theory]
    [InlineData(500, 0.02, "")]
    [InlineData(90, 0.02, "is lost on small speakers")]
    [InlineData(500, 1.5, "begins too softly")]
    public void WhatAChildWouldNotHearIsAFault(double pitch, double fadeIn, string fault)
    {
        var sound = new Sound("hum", () => Sources.Sine(2, pitch).Fade(fadeIn, 0.05));
        var group = new SoundGroup("sounds", Level: -16, MostTreble: 0.5, [sound]);

        var faults = new Measurement(group, sound, group.Master(sound)).Faults;

        Assert.Equal(fault == "" ? [] : [$"sounds/hum.ogg {fault}."], faults);
    }
}
