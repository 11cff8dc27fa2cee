namespace Programming;

/// <summary>The host's side of the values exchanged with programs.</summary>
public interface IExecutionEnvironmentCommunicationLink
{
    /// <summary>Told what a running program sets, by id and index, never what the host sets itself.</summary>
    event Action<int, int, object?>? OnExecutionEnvironmentValueChanged;

    void SetExecutionEnvironmentValue(int id, int index, object? value);

    object? GetExecutionEnvironmentValue(int id, int index);

    void ResetAllValues();
}
