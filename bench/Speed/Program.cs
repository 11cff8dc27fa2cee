using System.Drawing;
using Journey;
using Speed;

string[] all = ["start", "frames", "still", "films", "memory"];
var sizeAt = Array.IndexOf(args, "--size");
var window = sizeAt < 0 ? Desk.UsualWindow : ReadSize(args.ElementAtOrDefault(sizeAt + 1));
var rest = sizeAt < 0 ? args : [.. args[..sizeAt], .. args.Skip(sizeAt + 2)];
var named = rest.Where(argument => !int.TryParse(argument, out _)).ToArray();
var rounds = rest.Except(named).Select(int.Parse).DefaultIfEmpty(MemoryRounds.Usual).Last();
if (named.Except(all).Any() || rounds < 2 || window is not { } size)
{
    Console.WriteLine($"Name the sections to measure, or none for all: {string.Join(", ", all)}. A number from 2 on gives \"memory\" so many rounds.");
    Console.WriteLine($"--size WIDTHxHEIGHT takes another window than that of {Desk.UsualWindow.Width}x{Desk.UsualWindow.Height}, with the hub's part, and none smaller.");
    return 2;
}

var sections = named.Length > 0 ? named : all;
var table = new Table(size);
var limits = Limits.For(size);
var isPlayed = Desk.Play(size, desk =>
{
    var runs = new Runs(desk);
    var frames = sections.Contains("frames") ? new FrameTimes() : null;
    var starts = new StartTimes(runs);

    // All else is measured on the data that the first day leaves.
    runs.Play("The first day", child =>
    {
        starts.WatchFirst(child);
        frames?.Begin(child);
        new FirstDay(child, _ => { }).Play();
        frames?.End(child);
    });

    if (sections.Contains("start"))
        starts.Measure(table);
    frames?.Measure(runs, table, limits);
    if (sections.Contains("still"))
        new StillScreens(runs).Measure(table);
    if (sections.Contains("films"))
        new FilmTimes(runs).Measure(table, limits);
    if (sections.Contains("memory"))
        new MemoryRounds(runs, rounds).Measure(table);
    table.Add($"peak memory ({runs.Peak.Run})", runs.Peak.Megabytes, limits.Memory, "MB");
});

table.Print();
return isPlayed ? 0 : 1;

static Size? ReadSize(string? text) =>
    text?.Split('x') is [var width, var height] && int.TryParse(width, out var x) && int.TryParse(height, out var y)
    && x >= Desk.UsualWindow.Width && y >= Desk.UsualWindow.Height ? new Size(x, y) : null;
