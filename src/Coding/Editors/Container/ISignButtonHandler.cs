/*
 * Lets a sign click reach the active editor without knowing its type.
 */
namespace Programming;

internal interface ISignButtonHandler
{
    void OnSignButtonClicked();
}
