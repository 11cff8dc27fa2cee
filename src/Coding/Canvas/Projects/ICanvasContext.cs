namespace Programming;

/// <summary>What is being edited, as far as the palette has to know.</summary>
public interface ICanvasContext
{
    bool IsMainProgram { get; }

    bool IsLibraryBlock { get; }

    /// <summary>None on the main program.</summary>
    ICompositeBlockDefinition? BlockDefinition { get; }
}
