/*
 * Names who has the bottom of the screen, with Hide for nobody.
 */
namespace Programming;

public enum BottomViewState
{
    Palette = 0,
    UIWidgets = 1,
    Hide = 2,
}
