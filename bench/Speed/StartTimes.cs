using Journey;

namespace Speed;

/// <summary>From just before the process is made. The news over the restored menu stay unread, so that each later start is like the second.</summary>
internal sealed class StartTimes(Runs runs)
{
    private const int Starts = 3;

    private double veryFirstPicture;

    public void WatchFirst(Child child) => veryFirstPicture = child.App.WaitForPicture().TotalSeconds;

    public void Measure(Table table)
    {
        var (pictures, answers) = (new List<double>(), new List<double>());
        for (var start = 2; start < 2 + Starts; start++)
        {
            runs.Play($"Start {start}", child =>
            {
                pictures.Add(child.App.WaitForPicture().TotalSeconds);
                answers.Add(child.WaitForAnswer().TotalSeconds);
                Console.WriteLine($"  first picture after {pictures[^1]:F2} s, the news answer after {answers[^1]:F2} s");
            });
        }

        table.Add("first picture, on an empty data folder", veryFirstPicture, limit: 0.5, "s");
        table.Add($"first picture, median of {Starts} second starts", Median(pictures), limit: 0.5, "s");
        table.Add($"the lobby answers, median of {Starts} second starts", Median(answers), limit: 5.2, "s");
    }

    private static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
