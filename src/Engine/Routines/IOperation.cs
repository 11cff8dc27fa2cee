namespace Engine.Routines;

/// <summary>Work under way that a routine can wait for by yielding it: a web request, a scene load.</summary>
public interface IOperation
{
    bool IsDone { get; }
}
