namespace Programming;

/// <summary>Something that is read by web request.</summary>
internal abstract class WWWLoadOperation<T>(WebRequest www) : ILoadOperation<T>
{
    public bool IsDone => Www.IsDone;

    public object Yieldable => Www;

    public abstract T? Result { get; }

    public string? ErrorText => Www.Error;

    /// <summary>Under way from the start.</summary>
    protected WebRequest Www { get; } = www.Send();

    public virtual void Dispose() => Www.Dispose();
}
