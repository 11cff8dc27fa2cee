namespace Kivo.Core.Tracking;

/// <summary>A session of tracking lasts eight hours from its start, however busy the app is.</summary>
public sealed class SessionHandler(IDateTimeWrapper time) : ISessionHandler
{
    private static readonly TimeSpan Length = TimeSpan.FromHours(8);

    private (Guid Id, DateTimeOffset Start) session = (Guid.NewGuid(), time.GetDateTime());

    public string GetSessionID()
    {
        WillCycle();
        return session.Id.ToString();
    }

    public bool WillCycle()
    {
        if (time.GetDateTime() - session.Start <= Length)
            return false;

        session = (Guid.NewGuid(), time.GetDateTime());
        return true;
    }
}
