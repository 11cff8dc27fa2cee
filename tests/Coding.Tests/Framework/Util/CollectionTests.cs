/*
 * Checks the array helpers, the random draw and the weak set. Array edits are written as short
 * phrases, which EditOf turns into calls on an array that starts as "abcd". Each row gives the
 * text that must result and the answer the call must return.
 */
using Engine.Objects;
using Modules.Common.Util;

namespace Coding.Tests.Framework.Util;

public sealed class CollectionTests : AppTest
{
    /// <summary>
    /// A delegate of its own is needed because Func cannot pass the array by ref, and an insert or
    /// a resize has to hand back another array.
    /// </summary>
    private delegate bool Edit(ref char[] array);

    /// <summary>
    /// An insert may append at index 4 but not go beyond it. A write overwrites instead of growing:
    /// "xy" from 3 would need a fifth place, so it is refused and the array stays as it was.
    /// </summary>
    public static TheoryData<string, string, bool> Edits => new()
    {
        { "insert x at 2", "abxcd", true },
        { "insert x at 4", "abcdx", true },
        { "insert x at 5", "abcd", false },
        { "write xy from 1", "axyd", true },
        { "write xy from 3", "abcd", false },
        { "move 0 to 2", "bcad", true },
        { "move 3 to 1", "adbc", true },
        { "move 4 to 1", "abcd", false },
        { "remove b", "acd", true },
        { "remove x", "abcd", false },
        { "resize to 6 with z", "abcdzz", true },
        { "resize to 2 with z", "ab", true },
    };

    [Theory]
    [MemberData(nameof(Edits))]
    public void Arrays_are_edited_in_place(string edit, string expected, bool answer)
    {
        var array = "abcd".ToCharArray();

        Assert.Equal(answer, EditOf(edit)(ref array));
        Assert.Equal(expected, new string(array));
    }

    [Fact]
    public void A_random_item_can_be_any()
    {
        // Missing one of three items in 100 draws has odds of about 1 in 10^17, so the test is
        // stable without a seed.
        var drawn = Enumerable.Range(0, 100).Select(_ => CArrayUtility.GetRandom([1, 2, 3])).Distinct();

        Assert.Equal([1, 2, 3], drawn.Order());
        Assert.Null(CArrayUtility.GetRandom(Array.Empty<string>()));
    }

    [Fact]
    public void A_weak_set_forgets_what_was_destroyed()
    {
        EngineObject kept = World.CreateObject("kept"), gone = World.CreateObject("gone");
        var set = new WeakSet<EngineObject>();
        set.Add(kept);
        set.Add(gone);
        // The second add of the same object must not count.
        set.Add(kept);
        Assert.Equal(2, set.Count);

        World.Destroy(gone);
        World.Step();

        Assert.Equal([kept], set.GetElementList());
        Assert.False(set.Contains(gone));
        set.Remove(kept);
        Assert.Empty(set.GetElementSet());
    }

    /// <summary>
    /// The words "at", "from", "to" and "with" are discarded by position, so a phrase must keep its
    /// word count. Resize gets a constant true, so its answer column proves nothing about the
    /// helper.
    /// </summary>
    private static Edit EditOf(string edit) => edit.Split(' ') switch
    {
        ["insert", var value, _, var index] => (ref char[] array) => CArrayUtility.Insert(ref array, value[0], int.Parse(index)),
        ["write", var values, _, var index] => (ref char[] array) => CArrayUtility.InsertRange(ref array, values.ToCharArray(), int.Parse(index)),
        ["move", var from, _, var to] => (ref char[] array) => CArrayUtility.Move(ref array, int.Parse(from), int.Parse(to)),
        ["remove", var value] => (ref char[] array) => CArrayUtility.Remove(ref array, value[0]),
        ["resize", _, var size, _, var value] => (ref char[] array) =>
        {
            CArrayUtility.Resize(ref array, int.Parse(size), value[0]);
            return true;
        },
        _ => throw new ArgumentException(edit),
    };
}
