using Journey;
using Observer;

namespace Speed;

/// <summary>The frames from a film's first picture on. Until then the screen is black, and nothing on it can be late.</summary>
internal sealed class FilmTimes(Runs runs)
{
    public void Measure(Table table, Limits limits) => runs.Play("A film", child =>
    {
        child.Arrive();
        child.CloseMenu();
        child.Tap("Videos tab");
        child.Tap("Video(Clone)");
        child.WaitFor("film", "plays");
        child.App.Ask("keep-frames");
        child.WaitFor("film", "none");
        var frames = child.App.Ask("frames").Split(Wire.Separator).Select(Frame.Parse).ToList();
        table.Add($"frames over {FrameTimes.Milliseconds} ms of {frames.Count} while a film plays", frames.Count(frame => frame.Took > FrameTimes.Milliseconds), limits.Late, "");
        table.Add("slowest frame while a film plays", frames.Max(frame => frame.Took), limits.Slowest, "ms");
    });
}
