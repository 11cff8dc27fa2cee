using Modules.Common.Input;
using Modules.Common.Manager;
using Pivra;

namespace Modules.Common.Ui;

/// <summary>
/// Shows developers which part of the screen something watches: a coloured area, switched with left Ctrl and a key. In
/// a release build it never draws anything.
/// </summary>
public sealed class StaticScreenSpaceOverlay : Component, IManager, IDeveloperPanel
{
    private static readonly ClassWide<StaticScreenSpaceOverlay> Registered = new();

    private readonly List<OverlayConfig> overlays = [];

    public static StaticScreenSpaceOverlay Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <param name="monitor">What watches the area; the overlay goes with it.</param>
    /// <param name="screenBounds">In pixels from the lower left.</param>
    public void ShowOverlay(Destroyable monitor, KeyCode toggleKey, Color overlayColor, Rect screenBounds)
    {
        if (World.Platform.IsDebugBuild)
            overlays.Add(new OverlayConfig(monitor, toggleKey, overlayColor, screenBounds));
    }

    public void RemoveOverlay(Destroyable monitor) => RemoveOverlay(overlay => overlay.Monitor == monitor);

    public void RemoveOverlay(Predicate<OverlayConfig> predicate) => overlays.RemoveAll(predicate);

    public void Draw(DeveloperGui gui)
    {
        foreach (var overlay in overlays)
        {
            if (!overlay.IsEnabled)
                continue;

            gui.Color = overlay.Color;
            gui.Fill(overlay.Area with { Y = gui.ScreenSize.Y - overlay.Area.YMax });
        }
    }

    protected override void OnCreated()
    {
        if (World.Platform.IsDebugBuild)
            DeveloperScreen.Show(this);
    }

    protected override void OnUpdate()
    {
        if (overlays.Count == 0)
            return;

        overlays.RemoveAll(static overlay => !overlay.Monitor.IsAlive());
        foreach (var overlay in overlays)
            overlay.IsEnabled ^= ShortcutManager.IsMultiShortcutActive(overlay.ToggleKey, ShortcutManager.KeyType.Up, ShortcutManager.ControlMeta);
    }

    public sealed class OverlayConfig(Destroyable monitor, KeyCode toggleKey, Color color, Rect area)
    {
        public KeyCode ToggleKey { get; } = toggleKey;

        public Destroyable Monitor { get; } = monitor;

        public bool IsEnabled { get; set; }

        public Color Color { get; } = color;

        public Rect Area { get; } = area;
    }
}
