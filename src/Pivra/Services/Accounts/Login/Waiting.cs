using System.Collections;
using Kivo.Core.Promises;

namespace Kivo.Accounts;

internal static class Waiting
{
    /// <summary>Looks once in each frame, from the next one on.</summary>
    public static Promise Until(this Component runner, Func<bool> condition)
    {
        var reached = new Promise();
        runner.StartRoutine(Wait());
        return reached;

        IEnumerator Wait()
        {
            do
                yield return null;
            while (!condition());
            reached.Resolve();
        }
    }
}
