namespace Programming;

/// <summary>The values of the play canvas's widgets, by widget id.</summary>
public interface IValueChannel
{
    object? GetValue(int id);

    void SetValue(int id, object? value);
}
