namespace Kivo.Core.Tracking;

public interface IDateTimeWrapper
{
    /// <summary>The local time, with its offset.</summary>
    DateTimeOffset GetDateTime();
}
