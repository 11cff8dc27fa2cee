/*
 * Checks an object pool whose members count as free while their object is inactive. Make supplies
 * numbered cards, so a name tells in which order a card was created. xUnit builds the class anew
 * for each test, so pool and count start empty.
 */
using Coding.Tests.Framework.Logging;
using Engine.Objects;
using Halix;
using Kivo.Logger;

namespace Pivra.Tests.Shell;

public sealed class PoolTests : AppTest
{
    private readonly Pool<Card> pool = new();
    private int made;

    [Fact]
    public void It_hands_out_the_first_free_one_and_grows_by_one_with_its_first_function()
    {
        pool.PopulatePool(1, Make);
        // This function would throw if it were called, so the later growth proves that the first
        // one is kept.
        pool.PopulatePool(1, () => throw new InvalidOperationException());

        Card[] cards = [pool.Get()!, pool.Get()!, pool.Get()!];
        Assert.Equal(["1", "2", "3"], cards.Select(card => card.Object.Name));

        pool.Return(cards[2]);
        pool.Return(cards[1]);
        // Card 3 was returned before card 2, yet card 2 comes out: place in the pool decides, not
        // the time spent waiting.
        Assert.Same(cards[1], pool.Get());
        Assert.Equal(cards[..2], pool.GetAllActive());

        pool.ReturnAllObjects();
        Assert.Empty(pool.GetAllActive());
        Assert.All(cards, card => Assert.True(card.IsAvailable()));
        Assert.Equal(3, pool.Size);
    }

    [Fact]
    public void What_others_have_destroyed_is_forgotten()
    {
        pool.PopulatePool(3, Make);
        var (handedOut, free) = (pool.Get()!, pool.Get()!);
        pool.Return(free);
        World.Destroy(handedOut.Object);
        World.Destroy(free.Object);

        // Get runs before CleanPool, so it has to pass over the destroyed cards by itself.
        var next = pool.Get()!;
        pool.CleanPool();

        Assert.Equal("3", next.Object.Name);
        Assert.Equal([next], pool.GetAllActive());
        Assert.Equal(1, pool.Size);
    }

    [Fact]
    [MayLog("Pool")]
    public void Without_a_function_it_logs_an_error_and_gives_none()
    {
        var log = new RecordingAppender();
        LogManager.AddAppender(log);
        pool.PopulatePool(5);

        Assert.Null(pool.Get());
        Assert.Equal("Trying to get more from pool without having populated it", Assert.Single(log.Records).Text);
    }

    private Card Make()
    {
        var card = World.CreateObject($"{++made}").AddComponent<Card>();
        // A new object is active, which would count as handed out; it must be switched off to be
        // free.
        card.Deactivate();
        return card;
    }

    private sealed class Card : Component, PoolableObject
    {
        public bool IsAvailable() => !Object.ActiveSelf;

        public void Activate() => Object.SetActive(true);

        public void Deactivate() => Object.SetActive(false);
    }
}
