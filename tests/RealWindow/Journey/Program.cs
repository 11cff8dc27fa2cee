using System.Diagnostics;
using System.Drawing;
using Journey;

var clock = Stopwatch.StartNew();
var isPlayed = Desk.Play(desk =>
{
    Visit(desk, day => day.Play());
    Visit(desk, day => day.ComeBack());
});

Tell("Another child has a small screen, which the program fills.");
return isPlayed && Desk.PlayOnSmallScreen(new Size(1366, 768), desk => Visit(desk, day => day.Play())) ? 0 : 1;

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
