namespace Programming;

internal interface IValueGetters
{
    void ClearMapping();

    /// <summary>There is one for each id; a later one takes its place.</summary>
    void AttachGetter(int id, Func<object?> getter);
}
