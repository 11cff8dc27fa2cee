namespace Programming;

/// <summary>A host's wishes for the screen as a whole, of which the component has none to grant.</summary>
public interface IGUILayout;
