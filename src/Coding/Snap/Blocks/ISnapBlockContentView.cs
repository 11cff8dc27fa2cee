using System.Numerics;

namespace Modules.SnapSystem;

/// <summary>What draws a block.</summary>
public interface ISnapBlockContentView
{
    /// <summary>The engine's view that holds it.</summary>
    ISnapBlockView? SnapBlockView { get; set; }

    RectTransform RectTransform { get; }

    SnapPointViewDefinition? GetSnapPointViewDefinition(string name);

    List<SnapPointViewDefinition> SnapPointViewDefinitions { get; }

    void SetParentTransform(Transform parentTransform);

    void Highlight(bool value);

    /// <returns>Whether it now pulses.</returns>
    bool PulseAnimation(bool enable);

    void UpdateIcon(bool value);

    void SetIconSprite(Sprite sprite, bool isEngineResource);

    Vector3 VisualPosition { get; set; }

    /// <summary>Lays the block out for new dimensions of one of its points.</summary>
    /// <param name="connected">Whether the point has a partner on another block.</param>
    /// <param name="onlyVisual">A preview, which will be undone.</param>
    void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual);

    void Initialize();

    void SetGhostAtCurrentPosition(Transform ghostParent);

    void RemoveGhost(bool cleanup);
}
