/*
 * Holds clipboard text in memory, apart from the system's own clipboard.
 */
namespace Engine.Input;

internal sealed class PrivateClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
