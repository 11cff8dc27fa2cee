using Engine.Web;

namespace StandIns.Services.Server;

/// <summary>A way in which a request goes wrong.</summary>
/// <param name="answer">Is given the request, and the means to have its service handle it.</param>
public sealed class Fault(Func<WebCall, Func<WebAnswer>, Task<WebAnswer>> answer)
{
    /// <summary>The request never reaches its service.</summary>
    public static Fault Unreachable { get; } = new((_, _) => throw new HttpRequestException("Cannot connect"));

    /// <summary>The service does what it is asked, but its answer never arrives.</summary>
    public static Fault LostAnswer { get; } = new((_, handle) =>
    {
        handle();
        throw new HttpRequestException("The connection was reset");
    });

    /// <summary>Nothing comes, until the client gives up.</summary>
    public static Fault Hang { get; } = Slow(Timeout.InfiniteTimeSpan);

    /// <summary>A success that is neither JSON nor a picture.</summary>
    public static Fault Nonsense { get; } = Instead(_ => new WebAnswer(200, "<html>Welcome to this hotel's network", "text/html"));

    /// <summary>The service handles the request after some of the world's time.</summary>
    public static Fault Slow(TimeSpan time) => new(async (call, handle) =>
    {
        await call.Delay(time);
        return handle();
    });

    /// <summary>The service handles the request at once, and its answer takes some of the world's time.</summary>
    public static Fault LateAnswer(TimeSpan time) => new(async (call, handle) =>
    {
        var handled = handle();
        await call.Delay(time);
        return handled;
    });

    public static Fault Status(int status) => Instead(_ => new WebAnswer(status));

    /// <summary>Any answer in place of the service's own.</summary>
    public static Fault Instead(Func<WebCall, WebAnswer> answer) => new((call, _) => Task.FromResult(answer(call)));

    internal Task<WebAnswer> Answer(WebCall call, Func<WebAnswer> handle) => answer(call, handle);
}
