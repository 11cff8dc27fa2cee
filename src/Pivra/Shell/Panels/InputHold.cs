namespace Halix;

/// <summary>
/// Keeps panels from taking input until it is disposed of. In a routine do so by <c>using</c>: then the input comes back
/// also when the routine fails or is stopped.
/// </summary>
public sealed class InputHold(int reach, UIPanel?[] spared, Action<InputHold> giveBack) : IDisposable
{
    public void Dispose() => giveBack(this);

    internal bool Reaches(int order) => order <= reach;

    internal bool Spares(UIPanel panel) => Array.IndexOf(spared, panel) >= 0;
}
