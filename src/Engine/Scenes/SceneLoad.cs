using Engine.Routines;

namespace Engine.Scenes;

/// <summary>A scene on its way in or out.</summary>
public sealed class SceneLoad : IOperation
{
    public bool IsDone { get; private set; }

    /// <summary>0 to 1.</summary>
    public float Progress { get; internal set; }

    public event Action? Completed;

    internal void Complete()
    {
        Progress = 1;
        IsDone = true;
        Completed?.Invoke();
    }
}
