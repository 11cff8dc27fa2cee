using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The slot of one parameter: the socket, and what fills the gap to its left.</summary>
public sealed class InstructionParameterBackgroundHandler : BlockViewBackgroundHandler
{
    /// <summary>Of the parameter's point, once the block's view has bound it.</summary>
    [Authored]
    public SnapPointViewDefinition? BottomSnapPointViewDefinition { get; set; }

    [Authored]
    public RectTransform AttachPoint { get; set; } = null!;

    [Authored]
    public RectTransform ParameterRect { get; set; } = null!;

    /// <summary>Where the gap begins: the slot before, or the origin of all slots.</summary>
    [Authored]
    public RectTransform? LeftRect { get; set; }

    [Authored]
    public Image LeftStretchImage { get; set; } = null!;

    [Authored]
    public Image ParameterImage { get; set; } = null!;

    public RectTransform LeftStretchImageRect => LeftStretchImage.RectTransform;

    /// <param name="parameterPosition">Of the socket's middle.</param>
    public void UpdatePositionAndSize(float parameterPosition)
    {
        var socket = parameterPosition - (ParameterRect.Width / 2);
        var gap = LeftRect!.AnchoredPosition.X + LeftRect.Width;
        ParameterRect.SetAnchoredXPosition(socket);
        LeftStretchImageRect.SetAnchoredXPosition(gap);
        LeftStretchImageRect.Width = socket - gap;
    }

    public void UpdateHeight(float height) => ParameterRect.Height = LeftStretchImageRect.Height = height;
}
