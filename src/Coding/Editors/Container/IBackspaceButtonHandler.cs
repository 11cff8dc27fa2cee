/*
 * Lets the header's backspace reach the active editor without knowing its type.
 */
namespace Programming;

internal interface IBackspaceButtonHandler
{
    void OnBackspaceButtonClicked();
}
