/*
 * Checks that SafeEnumerator turns an exception inside a routine into a normal end: the values
 * yielded before it still arrive, the callback gets the exception, and MoveNext returns false
 * instead of throwing.
 */
using System.Collections;
using KivoDeviceSDK;

namespace Coding.Tests.Device;

public class SafeEnumeratorTests
{
    [Fact]
    public void An_error_ends_the_routine_and_is_told()
    {
        var errors = new List<Exception>();
        var ended = false;
        var failure = new InvalidOperationException();

        var steps = new List<object?>();
        for (var routine = SafeEnumerator.Create(Routine(), errors.Add); routine.MoveNext();)
            steps.Add(routine.Current);

        Assert.Equal([1, 2], steps);
        Assert.Equal([failure], errors);
        Assert.True(ended);

        IEnumerator Routine()
        {
            try
            {
                yield return 1;
                yield return 2;
                throw failure;
            }
            finally
            {
                // Shows that the routine's own cleanup still runs when the exception leaves it.
                ended = true;
            }
        }
    }
}
