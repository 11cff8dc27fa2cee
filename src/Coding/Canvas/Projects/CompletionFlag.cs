using System.Collections;

namespace Programming;

/// <summary>Tells that something has happened, once and for good.</summary>
public sealed class CompletionFlag
{
    public bool Completed { get; private set; }

    public void SetFlag() => Completed = true;

    /// <summary>Looks at once, and then in every frame.</summary>
    public IEnumerator WaitThenDo(Action action)
    {
        while (!Completed)
            yield return null;
        action();
    }
}
