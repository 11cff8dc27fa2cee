/*
 * Watches orientation, screen size and safe area by comparing them with the values of the last
 * update. A change sets the landscape flag, which is shared by all helpers, or anchors the
 * registered elements anew. Elements join and leave the list through SafeAreaElement, as they are
 * enabled and disabled.
 */
using Kivo.Core.Native;
using Pivra;

namespace Kivo.Core.UI;

/// <summary>Beside a canvas: anchors its safe-area elements to the part of the screen that nothing hides.</summary>
public sealed class CanvasSafeAreaHelper : Component
{
    private static readonly ClassWide<bool> Landscape = new();

    private readonly List<SafeAreaElement> safeAreaElements = [];
    private ScreenOrientation lastOrientation;
    private Screen lastScreen;

    /// <summary>As of the last change that any helper has seen.</summary>
    public static bool isLandscape => Landscape.Value;

    public void AddSafeAreaElement(SafeAreaElement element)
    {
        if (safeAreaElements.Contains(element))
            return;
        safeAreaElements.Add(element);
        // OnUpdate acts only on a change, so without this call a new element would keep its old
        // anchors until the next one.
        ApplySafeArea();
    }

    public void RemoveSafeAreaElemenet(SafeAreaElement element) => safeAreaElements.Remove(element);

    protected override void OnCreated() => (lastOrientation, lastScreen) = (World.Rotation.Orientation, World.Screen);

    protected override void OnUpdate()
    {
        var (orientation, screen) = (World.Rotation.Orientation, World.Screen);
        if (World.Platform.Name is PlatformNames.Android or PlatformNames.IOS)
        {
            if (orientation != lastOrientation)
                Landscape.Value = orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;
            if (screen.SafeArea != lastScreen.SafeArea)
                ApplySafeArea();
        }
        else if (screen.Size != lastScreen.Size)
        {
            // A square window, such as 800 by 800, counts as portrait.
            Landscape.Value = screen.Width > screen.Height;
        }

        (lastOrientation, lastScreen) = (orientation, screen);
    }

    private void ApplySafeArea()
    {
        // Anchors are fractions of the canvas. A safe area at (0, 100) of 1000 by 1800 on a canvas
        // of 1000 by 2000 gives (0, 0.05) to (1, 0.95).
        var (safe, whole) = (World.Screen.SafeArea, GetComponent<Canvas>()!.PixelRect.Size);
        foreach (var element in safeAreaElements)
            (element.RectTransform.AnchorMin, element.RectTransform.AnchorMax) = (safe.Position / whole, (safe.Position + safe.Size) / whole);
    }
}
