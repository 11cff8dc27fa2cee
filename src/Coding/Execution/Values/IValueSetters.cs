/*
 * Lets a widget supply the action that receives values written to its id.
 */
namespace Programming;

internal interface IValueSetters
{
    /// <inheritdoc cref="IValueGetters.AttachGetter"/>
    void AttachSetter(int id, Action<object?> setter);
}
