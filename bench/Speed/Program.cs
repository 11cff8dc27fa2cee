using Journey;
using Speed;

string[] all = ["start", "frames", "still", "memory"];
var named = args.Where(argument => !int.TryParse(argument, out _)).ToArray();
var rounds = args.Except(named).Select(int.Parse).DefaultIfEmpty(MemoryRounds.Usual).Last();
if (named.Except(all).Any() || rounds < 2)
{
    Console.WriteLine($"Name the sections to measure, or none for all: {string.Join(", ", all)}. A number from 2 on gives \"memory\" so many rounds.");
    return 2;
}

var sections = named.Length > 0 ? named : all;
var table = new Table();
var isPlayed = Desk.Play(desk =>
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
    frames?.Measure(runs, table);
    if (sections.Contains("still"))
        new StillScreens(runs).Measure(table);
    if (sections.Contains("memory"))
        new MemoryRounds(runs, rounds).Measure(table);
    table.Add($"peak memory with the hub's window ({runs.Peak.Run})", runs.Peak.Megabytes, limit: 280, "MB");
});

table.Print();
return isPlayed ? 0 : 1;
