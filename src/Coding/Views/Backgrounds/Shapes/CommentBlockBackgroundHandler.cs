namespace Programming;

/// <summary>A note, as large as its text.</summary>
internal sealed class CommentBlockBackgroundHandler : InstructionBackgroundHandler
{
    [Authored]
    public Label Text { get; set; } = null!;

    public override float GetHeightWithoutKnob() => RectTransform.Height;

    public override void UpdateStretch()
    {
    }
}
