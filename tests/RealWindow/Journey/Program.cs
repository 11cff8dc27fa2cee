using System.Diagnostics;
using Journey;

var clock = Stopwatch.StartNew();
return Desk.Play(desk =>
{
    Visit(desk, day => day.Play());
    Visit(desk, day => day.ComeBack());
}) ? 0 : 1;

void Visit(Desk desk, Action<FirstDay> play)
{
    var app = desk.StartApp();
    app.WaitForPicture();
    Tell("The program shows its window.");
    play(new FirstDay(new Child(desk, app), Tell));
    app.Close();
    Tell("The window is closed, and the program has ended without an error.");
}

void Tell(string line) => Console.WriteLine($"{clock.Elapsed.TotalSeconds,4:F0} s  {line}");
