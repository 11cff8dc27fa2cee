using Engine.Web;

namespace StandIns.Services.Server;

/// <summary>The faults that wait for requests of this one app. Where several fit, the oldest strikes.</summary>
public sealed class Faults
{
    private readonly List<Waiting> waiting = [];

    /// <param name="partOfAddress">Such as a host, or a path.</param>
    /// <param name="times">How many requests it meets; all unless given.</param>
    public void Add(string partOfAddress, Fault fault, int times = int.MaxValue) =>
        Add(call => call.Url.Contains(partOfAddress, StringComparison.Ordinal), fault, times);

    public void Add(Predicate<WebCall> meets, Fault fault, int times = int.MaxValue)
    {
        lock (waiting)
            waiting.Add(new Waiting(meets, fault) { TimesLeft = times });
    }

    public void Clear()
    {
        lock (waiting)
            waiting.Clear();
    }

    internal Fault? For(WebCall call)
    {
        lock (waiting)
        {
            var found = waiting.Find(one => one.TimesLeft > 0 && one.Meets(call));
            found?.TimesLeft -= 1;
            return found?.Fault;
        }
    }

    private sealed record Waiting(Predicate<WebCall> Meets, Fault Fault)
    {
        public int TimesLeft { get; set; }
    }
}
