using System.Drawing;

namespace Speed;

/// <summary>The figures beside their limits, each with the machine's load at the time.</summary>
internal sealed class Table(Size window)
{
    private readonly List<string> rows = [];

    public void Add(string what, double figure, double limit, string unit)
    {
        var load = File.ReadAllText("/proc/loadavg").Split(' ')[0];
        rows.Add($"{what,-62}{figure,8:F2} {unit,-3}{limit,6} {unit,-3} {(figure <= limit ? "ok" : "OVER"),-5}{load,6}");
    }

    public void Print() => Console.WriteLine(string.Join('\n', [$"\n{$"At {window.Width} × {window.Height}, on {Environment.ProcessorCount} cores",-62}{"measured",12}{"at most",10}{"load",12}", .. rows]));
}
