using System.Numerics;
using Engine.Input;

namespace Engine.Windows;

/// <summary>
/// Hands what the user does in a window to its panes: to the one under the mouse or the finger, and what was pressed there is
/// let go there too, wherever that is. Keys are never for the side: whoever types needn't mind the mouse.
/// </summary>
/// <param name="panes">Later ones lie over earlier ones.</param>
internal sealed class PaneInput(List<Pane> panes)
{
    private readonly Dictionary<long, Pane> fingers = [];
    private Pane? pointed;
    private Vector2 mouse;
    private bool isPressed;

    public void Take(InputRecord record)
    {
        switch (record.Kind)
        {
            case InputRecordKind.MouseMoved or InputRecordKind.MousePressed or InputRecordKind.MouseReleased:
                mouse = record.Position;
                if (!isPressed)
                    FollowMouse();
                pointed?.Take(record);
                isPressed = record.Kind == InputRecordKind.MousePressed || (isPressed && record.Kind == InputRecordKind.MouseMoved);
                break;
            case InputRecordKind.MouseLeft:
                pointed?.Take(record);
                break;
            case InputRecordKind.WheelTurned or InputRecordKind.TrackpadPinched:
                // What lay under a mouse that rests may have been closed.
                if (!isPressed)
                    FollowMouse();
                pointed?.Take(record);
                break;
            case InputRecordKind.FingerDown:
                fingers[record.Source] = FindAt(record.Position);
                fingers[record.Source].Take(record);
                break;
            case InputRecordKind.FingerMoved:
                fingers.GetValueOrDefault(record.Source)?.Take(record);
                break;
            case InputRecordKind.FingerUp or InputRecordKind.FingerLost:
                if (fingers.Remove(record.Source, out var touched))
                    touched.Take(record);
                break;
            case InputRecordKind.KeyReleased:
                foreach (var pane in panes)
                    pane.Take(record);
                break;
            default:
                panes.Find(static pane => pane is { IsAtSide: false, IsCovered: false })?.Take(record);
                break;
        }
    }

    /// <summary>Ends all presses. A window that is minimised under them may never hear of their end.</summary>
    public void LetGo()
    {
        if (isPressed)
            pointed?.Take(InputRecord.MouseLost());
        isPressed = false;
        foreach (var finger in fingers.Keys)
            Take(InputRecord.FingerLost(finger));
    }

    private void FollowMouse()
    {
        var found = FindAt(mouse);
        if (found == pointed)
            return;

        pointed?.Take(InputRecord.MouseLeft());
        pointed = found;
        pointed.Take(InputRecord.MouseMoved(mouse));
    }

    private Pane FindAt(Vector2 position)
    {
        for (var i = panes.Count - 1; i > 0; i--)
        {
            if (position.X >= panes[i].Area.Left && position.X < panes[i].Area.Right)
                return panes[i];
        }

        return panes[0];
    }
}
