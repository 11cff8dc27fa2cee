using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Programming.Palette;

/// <summary>
/// Looks for the expressions of one palette in type names. A palette may come from a stranger, and an expression can be
/// written to keep the runtime's quick matcher busy for ever. So when all of them together have taken too long, or the
/// machine has only stood still meanwhile, the steady one goes on. It is slow to begin with, but always ends, and gives the
/// same answers.
/// </summary>
internal sealed class NameMatcher
{
    /// <summary>A hundred times what honest expressions take together.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(0.1);

    private readonly Stopwatch matching = new();

    public Predicate<string> Find(string expression)
    {
        var quick = new Regex(expression, RegexOptions.None, Patience);
        var steady = new Lazy<Regex?>(() => MakeSteady(expression));
        return name => IsMatch(quick, name) ?? steady.Value?.IsMatch(name) ?? false;
    }

    /// <summary>It can't look ahead or back. An expression that does so, and takes too long, matches nothing.</summary>
    private static Regex? MakeSteady(string expression)
    {
        try
        {
            return new Regex(expression, RegexOptions.NonBacktracking);
        }
        catch (NotSupportedException)
        {
            return null;
        }
    }

    /// <summary>None when there is no time left for the answer.</summary>
    private bool? IsMatch(Regex quick, string name)
    {
        if (matching.Elapsed > Patience)
            return null;

        matching.Start();
        try
        {
            return quick.IsMatch(name);
        }
        catch (RegexMatchTimeoutException)
        {
            return null;
        }
        finally
        {
            matching.Stop();
        }
    }
}
