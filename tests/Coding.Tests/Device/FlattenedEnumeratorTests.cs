/*
 * Checks that FlattenedEnumerator walks into nested enumerators and arrays and hands out their
 * items in order, while an empty array yields nothing and a null comes through as a value of its
 * own.
 */
using System.Collections;
using KivoDeviceSDK;

namespace Coding.Tests.Device;

public sealed class FlattenedEnumeratorTests
{
    [Fact]
    public void Only_plain_values_come_out_of_nested_routines()
    {
        var routine = new FlattenedEnumerator(Outer());
        var values = new List<object?>();
        while (routine.MoveNext())
            values.Add(routine.Current);

        Assert.Equal([1, null, 2, 3, 4, 5], values);
    }

    private static IEnumerator Outer()
    {
        yield return 1;
        yield return Inner();
        yield return Array.Empty<int>();
        yield return 5;
    }

    private static IEnumerator Inner()
    {
        yield return null;
        yield return 2;
        yield return new[] { 3, 4 };
    }
}
