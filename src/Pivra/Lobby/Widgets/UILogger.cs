using Pivra;

namespace Halix;

/// <summary>Writes lines over the whole screen, for a developer who has put one into a scene. Without one they are dropped.</summary>
public sealed class UILogger : Component, IDeveloperPanel
{
    private static readonly Color Veil = new(1, 0, 0, 0.35f);
    private static readonly ClassWide<UILogger?> Live = new();

    private string _debugMessage = "";

    public static UILogger? Logger => Live.Value.IsAlive() ? Live.Value : null;

    public static void Log(string message) => Logger?._debugMessage += "\n" + message;

    public void Clear() => _debugMessage = "";

    public void Draw(DeveloperGui gui)
    {
        var screen = new Rect(0, 0, gui.ScreenSize.X, gui.ScreenSize.Y);
        gui.Color = Veil;
        gui.Fill(screen);
        gui.Color = Color.White;
        gui.Area(screen, () => gui.Text(_debugMessage));
    }

    protected override void OnCreated()
    {
        Live.Value = this;
        DeveloperScreen.Show(this);
    }
}
