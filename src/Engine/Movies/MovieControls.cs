namespace Engine.Movies;

public enum MovieControls
{
    /// <summary>A line along the lower edge tells how far it is.</summary>
    Minimal,
    Hidden,
}
