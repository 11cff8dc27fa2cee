/*
 * Checks in which order LifespanHolder ends one lifespan, reports the change and begins the next.
 * The change callback and the lives write to one shared list, which therefore shows the order
 * across both.
 */
using Programming;

namespace Coding.Tests.Lifespans;

public sealed class LifespanHolderTests : AppTest
{
    private readonly List<string> heard = [];
    private readonly LifespanHolder<Life> holder = new();

    public LifespanHolderTests() => holder.RegisterOnLifespanChanged((old, next) => heard.Add($"{old} > {next}"));

    [Fact]
    public void The_old_one_ends_before_the_new_one_begins()
    {
        var (a, b) = (new Life("a", heard), new Life("b", heard));
        holder.Set(a);
        // Setting the current one again must neither end it nor report a change.
        holder.Set(a);
        holder.Set(b);
        holder.Set(null);

        // A null prints as nothing, hence " > a" for the first change and "b > " for the last.
        Assert.Equal([" > a", "a begins", "a ends", "a > b", "b begins", "b ends", "b > "], heard);
    }

    [Fact]
    [MayLog("LifespanHolder")]
    public void One_that_fails_is_replaced_all_the_same()
    {
        var (a, b) = (new Life("a", heard) { Fails = true }, new Life("b", heard) { Fails = true });
        holder.Set(a);
        holder.Set(b);

        Assert.Equal(b, holder.Current);
        Assert.Equal([" > a", "a begins", "a ends", "a > b", "b begins"], heard);
    }

    private sealed class Life(string name, List<string> heard) : ILifespan
    {
        public bool Fails { get; init; }

        public void BeginLifespan() => Note("begins");

        public void EndLifespan() => Note("ends");

        public override string ToString() => name;

        private void Note(string step)
        {
            // Noted before throwing, so a step that fails still shows up in the list.
            heard.Add($"{name} {step}");
            if (Fails)
                throw new InvalidOperationException(step);
        }
    }
}
