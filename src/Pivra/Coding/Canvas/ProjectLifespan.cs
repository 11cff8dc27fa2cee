namespace Programming;

/// <summary>The life of one open project.</summary>
public sealed class ProjectLifespan : ILifespan
{
    /// <summary>How often the open canvas was to be written into the project.</summary>
    public int CanvasSaves { get; private set; }

    public void SaveCanvas() => CanvasSaves++;

    public void BeginLifespan()
    {
    }

    public void EndLifespan()
    {
    }
}
