/*
 * Checks the search for a prefix in a sorted list, and the bounds of the SubList window.
 */
using Modules.Common.Util;

namespace Coding.Tests.Framework.Util;

public class PrefixSearchTests
{
    /// <summary>
    /// Texts equal to the prefix are left out unless includeExact is set, and then duplicates come
    /// back too, as with the two "ab".
    /// </summary>
    [Theory]
    [InlineData("ab", false, "abc abd")]
    [InlineData("ab", true, "ab ab abc abd")]
    [InlineData("x", true, "")]
    [InlineData("", false, "a ab ab abc abd b")]
    public void It_finds_the_texts_that_begin_with_a_prefix(string prefix, bool includeExact, string expected) =>
        Assert.Equal(expected, string.Join(' ', PrefixSearch.PrefixRange(prefix, ["a", "ab", "ab", "abc", "abd", "b"], includeExact)));

    /// <summary>
    /// The exception's parameter name carries the offending values, so its wording is part of what
    /// is tested.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, "start=-1")]
    [InlineData(0, 4, "end=4")]
    [InlineData(2, 1, "2=start > end=1")]
    public void A_window_must_lie_within_its_list(int start, int end, string parameter) =>
        Assert.Throws<ArgumentOutOfRangeException>(parameter, () => new SubList<int>([1, 2, 3], start, end));
}
