namespace Halix;

/// <summary>One thing that the device must allow. While it is missing, a tap on its button asks for it.</summary>
public sealed record CheckListRow(EngineObject Root, Image Frame, Button Button, EngineObject CheckMark)
{
    public void Draw(bool isDone, Sprite disabledFrame)
    {
        Frame.OverrideSprite = isDone ? null : disabledFrame;
        CheckMark.SetActive(isDone);
        Button.Interactable = !isDone;
    }
}
