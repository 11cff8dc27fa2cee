/*
 * Keeps one getter and one setter for each widget id and forwards reads and writes to them,
 * without storing any value itself. A missing widget is treated differently on the two sides:
 * GetValue logs an error and throws, while SetValue only logs a warning.
 */
using Kivo.Logger;
using Modules.Common.Manager;

namespace Programming;

/// <summary>Leads from widget ids to the widgets on screen, which attach themselves.</summary>
public sealed class PlayCanvasValueChannel : IValueChannel, IValueGetters, IValueSetters, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<PlayCanvasValueChannel>();

    private readonly Dictionary<int, Func<object?>> valueGetters = [];
    private readonly Dictionary<int, Action<object?>> valueSetters = [];

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void ClearMapping()
    {
        valueGetters.Clear();
        // Setters go as well as getters, so a widget must attach both again after this.
        valueSetters.Clear();
    }

    /// <summary>
    /// Assigning by index replaces an earlier getter, where Add would throw for a known id.
    /// </summary>
    public void AttachGetter(int id, Func<object?> getter) => valueGetters[id] = getter;

    /// <exception cref="KeyNotFoundException">No widget of that id has attached itself.</exception>
    public object? GetValue(int id)
    {
        if (valueGetters.TryGetValue(id, out var getter))
            return getter();

        var failure = "Function not found for widget id: " + id;
        Logger.Error(failure);
        throw new KeyNotFoundException(failure);
    }

    public void AttachSetter(int id, Action<object?> setter)
    {
        Logger.Debug("AttachSetter. Id: " + id);
        valueSetters[id] = setter;
    }

    public void SetValue(int id, object? value)
    {
        // Without a setter the value is dropped, so a widget that attaches later doesn't receive
        // it.
        if (valueSetters.TryGetValue(id, out var setter))
            setter(value);
        else
            Logger.Warn("No setter with id: " + id);
    }

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }
}
