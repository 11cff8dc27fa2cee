namespace Programming;

/// <summary>The open project, as the host holds it.</summary>
public interface IProjectHandle
{
    /// <summary>Stops and saves it; another one can be opened at once. When it is closed already, this only calls back.</summary>
    void Close(Action? onDoneClosing);

    bool HasCompositeBlock(string typeName);

    /// <summary>Adds the composite block in a folder, whose name is its type, unless the project has such a block.</summary>
    void AddModelBlock(string folderPath);

    /// <summary>Goes on with a copy of the project in another folder.</summary>
    void ChangeProjectFolder(IProjectFolder? newProjectFolder, bool saveBeforeChangingLocation, Action? callbackWhenDone);

    /// <param name="forceSave">Even when nothing has changed.</param>
    void Save(bool forceSave, Action? onDoneSaving, bool generateThumbnail);

    /// <inheritdoc cref="ProjectLifespan.HasUnsavedWork"/>
    bool HasUnsavedWork { get; }

    void StartExecution();

    void StopExecution();

    /// <summary>Within <see cref="OnUnrestChanged"/> it is still the old one.</summary>
    Unrest CurrentUnrest { get; }

    /// <summary>Triggers are armed, and no strip runs. <see cref="Unrest.StripRunning"/> is set then all the same.</summary>
    bool IsOnlyListening { get; }

    event Action<Unrest>? OnUnrestChanged;
}
