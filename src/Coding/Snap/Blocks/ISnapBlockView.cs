using System.Numerics;

namespace Modules.SnapSystem;

/// <summary>The snap engine's part of a block on screen: places it and passes the rest on to what draws it.</summary>
public interface ISnapBlockView
{
    ISnapBlockContentView? ContentView { get; set; }

    ISnapBlock? SnapBlock { get; }

    ISnapBlockWorld? SnapBlockWorld { get; }

    void Fade(bool fadeOut);

    void Highlight(bool value);

    /// <returns>Whether it now pulses.</returns>
    bool PulseAnimation(bool enable);

    void UpdateIcon(bool value);

    void OnBlockResized(float width, float height);

    void SetWorldPosition(Vector2 position);

    Vector2 GetWorldPosition();

    /// <summary>Where the point's attach point would be without a preview that has resized the block.</summary>
    Vector2 NonPreviewAttachPointPosition(SnapPoint snapPoint);

    /// <inheritdoc cref="ISnapBlockContentView.UpdateSizeForSnapPoint"/>
    void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual);

    EngineObject RootGameObject { get; }

    void DrawOver(ISnapBlockView other);

    void DrawUnder(ISnapBlockView other);
}
