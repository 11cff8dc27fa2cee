namespace Programming;

/// <summary>Values exchanged between programs and the host.</summary>
public interface IExecutionEnvironmentValueChannel
{
    object? GetValue(int id, int index);

    void SetValue(int id, int index, object? value);

    void Reset();
}
