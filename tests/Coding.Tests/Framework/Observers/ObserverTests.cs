/*
 * Checks that the factory picks the observer class by platform name, and that each observer
 * reports both the loss of focus and the pause.
 */
using Modules.Common.Observers;

namespace Coding.Tests.Framework.Observers;

public sealed class ObserverTests : AppTest
{
    [Theory]
    [InlineData("Android", typeof(AndroidApplicationEventObserver))]
    [InlineData("iOS", typeof(IOSApplicationEventObserver))]
    [InlineData("Linux", typeof(DefaultApplicationEventObserver))]
    public void A_trip_to_the_background_is_told_by_both_notifications(string platform, Type expected)
    {
        // The name must be set before Create, which chooses the class by it.
        World.Platform = World.Platform with { Name = platform };
        var observer = new ApplicationEventObserverFactory().Create(World.CreateObject("ApplicationEventObserver"));
        Assert.IsType(expected, observer);

        var told = new List<string>();
        observer.ApplicationPaused += () => told.Add("paused");
        observer.ApplicationResumed += () => told.Add("resumed");
        World.RaiseFocus(false);
        World.RaisePaused(true);
        World.RaisePaused(false);
        World.RaiseFocus(true);

        // One trip raises each event twice, once per notification, so handlers must cope with
        // repeated calls.
        Assert.Equal(["paused", "paused", "resumed", "resumed"], told);
    }
}
