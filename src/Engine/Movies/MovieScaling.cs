namespace Engine.Movies;

public enum MovieScaling
{
    /// <summary>All of it shows, in its own proportions.</summary>
    AspectFit,

    /// <summary>It covers the screen, in its own proportions.</summary>
    AspectFill,
}
