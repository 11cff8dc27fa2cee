using System.Text;

namespace Engine.Web;

/// <summary>A web request as the host sees it.</summary>
public sealed record WebCall(string Verb, string Url, HeaderList Headers, byte[]? Body = null, CancellationToken Aborted = default)
{
    public Uri Uri => new(Url);

    public string BodyText => Encoding.UTF8.GetString(Body ?? []);

    internal Func<TimeSpan, Task> Delayed { get; init; } = Task.Delay;

    /// <summary>Told how many more bytes of the body have gone out.</summary>
    internal Action<int>? Sent { get; init; }

    /// <summary>
    /// Lets some of the world's time pass before the answer. Wait by no other means: a stepped world stands still
    /// until all answers under way have come, save those that wait here.
    /// </summary>
    public Task Delay(TimeSpan time) => Delayed(time);
}
