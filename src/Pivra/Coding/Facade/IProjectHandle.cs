namespace Programming;

/// <summary>The open project, as the host holds it.</summary>
public interface IProjectHandle
{
    void Close(Action? onDoneClosing);
}
