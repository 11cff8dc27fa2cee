/*
 * Turns the clock's UTC ticks into local time, with the offset of the clock source's zone.
 */
namespace Kivo.Core.Tracking;

public sealed class DateTimeWrapper(Clock clock) : IDateTimeWrapper
{
    public DateTimeOffset GetDateTime() => TimeZoneInfo.ConvertTime(new DateTimeOffset(clock.UtcNow.Ticks, TimeSpan.Zero), clock.Source.LocalZone);
}
