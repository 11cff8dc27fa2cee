/*
 * Keeps a number within a range and shows it through the anchors of a knob and a bar. Presses and
 * drags reach Follow, which turns the pointer's place into a share of the way and then into a
 * value; keys add a step. These, the properties and SetWithoutEvent pass through Set, which limits
 * and rounds the number, stores it, shows it and raises the event if asked. NormalizedValue is
 * derived from the value and its limits on each read, so only the value itself is stored.
 */
using System.Numerics;
using Engine.Input;
using Engine.Input.Events;
using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>Chooses a number of a range by dragging a knob.</summary>
public class Slider : Selectable, IPotentialDragHandler, IDragHandler, ITypeHandler
{
    private const int KeySteps = 10;

    private float value;
    private float minValue;
    private float maxValue = 1;
    /// <summary>
    /// Where the knob was taken hold of, in its own space; zero if the press missed it. It holds
    /// from one press to the next.
    /// </summary>
    private Vector2 grip;

    /// <summary>Raised when the value has changed, whether by the user or by code.</summary>
    public event Action<float>? ValueChanged;

    /// <summary>Its anchors follow the value within its parent, which is the way that it can take.</summary>
    [Authored]
    public RectTransform? Knob
    {
        get => field.IsAlive() ? field : null;
        set
        {
            field = value;
            ShowValue();
        }
    }

    /// <summary>Its anchors span its parent from the minimum to the value.</summary>
    [Authored]
    public RectTransform? Bar
    {
        get => field.IsAlive() ? field : null;
        set
        {
            field = value;
            ShowValue();
        }
    }

    [Authored]
    public SliderDirection Direction
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    [Authored]
    public bool HasWholeNumbers
    {
        get;
        set
        {
            field = value;
            // Inside this setter a bare value is the new switch, so the number needs the prefix.
            // Switching on rounds the number at once and may raise the event.
            Set(this.value, tells: true);
        }
    }

    [Authored]
    public float MinValue
    {
        get => minValue;
        set
        {
            minValue = value;
            Set(this.value, tells: true);
            // Set returns early if the number still fits, yet its share of the range has changed.
            // With a value of 1 and a maximum of 2, lowering the minimum from 1 to 0 moves the
            // knob from the start to the middle.
            ShowValue();
        }
    }

    [Authored]
    public float MaxValue
    {
        get => maxValue;
        set
        {
            maxValue = value;
            Set(this.value, tells: true);
            ShowValue();
        }
    }

    [Authored]
    public float Value
    {
        get => value;
        set => Set(value, tells: true);
    }

    /// <summary>The value as a share of the range.</summary>
    public float NormalizedValue
    {
        // An empty range counts as 0, which avoids dividing by zero.
        get => maxValue == minValue ? 0 : Math.Clamp((value - minValue) / (maxValue - minValue), 0, 1);
        // Here value is the share passed in, not the field. Lerp lets a share beyond 0 to 1 run
        // past the range, and Set then limits it.
        set => Value = float.Lerp(minValue, maxValue, value);
    }

    private bool IsUpright => Direction is SliderDirection.Up or SliderDirection.Down;

    private bool IsReversed => Direction is SliderDirection.Left or SliderDirection.Down;

    /// <summary>The rectangle along which the value runs.</summary>
    private RectTransform Way => (Knob ?? Bar)?.Parent as RectTransform ?? RectTransform;

    public void SetWithoutEvent(float newValue) => Set(newValue, tells: false);

    public override void OnPointerDown(PointerEventData eventData)
    {
        base.OnPointerDown(eventData);
        if (!IsActiveAndEnabled || !IsInteractable())
            return;

        grip = Vector2.Zero;
        // A press on the knob only remembers the grip, so the value doesn't jump. A press
        // elsewhere brings the knob to the pointer at once.
        if (Knob is { } knob && knob.TryScreenToLocal(eventData.Position, eventData.PressCamera, out var onKnob) && knob.Rect.Contains(onKnob))
            grip = onKnob;
        else
            Follow(eventData);
    }

    /// <summary>A knob moves with the finger from its first step on.</summary>
    public virtual void OnInitializePotentialDrag(PointerEventData eventData) => eventData.UsesDragThreshold = false;

    public virtual void OnDrag(PointerEventData eventData)
    {
        if (IsActiveAndEnabled && IsInteractable())
            Follow(eventData);
    }

    public virtual void OnType(TypeEventData eventData)
    {
        var steps = eventData.Stroke.Key switch
        {
            KeyCode.Right or KeyCode.Up => 1,
            KeyCode.Left or KeyCode.Down => -1,
            _ => 0,
        };
        // Whole numbers move by 1, since a tenth of a small range would be rounded away: from 0 to
        // 3 it is only 0.3.
        if (steps != 0 && IsActiveAndEnabled && IsInteractable())
            Set(value + steps * (HasWholeNumbers ? 1 : (maxValue - minValue) / KeySteps), tells: true);
    }

    /// <summary>The one step through which drags, keys and code all change the value.</summary>
    /// <param name="tells">Whether <see cref="ValueChanged"/> is raised.</param>
    protected virtual void Set(float newValue, bool tells)
    {
        // Math.Clamp throws if its limits are reversed, which can happen while they are set one
        // after the other; the minimum then serves as both.
        newValue = Math.Clamp(newValue, minValue, MathF.Max(minValue, maxValue));
        // Halves go to the even neighbour: 2.5 becomes 2, and 3.5 becomes 4.
        if (HasWholeNumbers)
            newValue = MathF.Round(newValue);
        if (newValue == value)
            return;

        // Stored and shown before the event, so that listeners who read the slider find the new
        // state.
        value = newValue;
        ShowValue();
        if (tells)
            Tell(newValue);
    }

    protected void Tell(float told) => ValueChanged?.Invoke(told);

    private void Follow(PointerEventData eventData)
    {
        var way = Way;
        if (!way.TryScreenToLocal(eventData.Position, eventData.PressCamera, out var place))
            return;

        // The lower bound on the size avoids dividing by zero. On a way 200 wide that starts at
        // -100, a pointer at 50 with a grip of 10 gives (50 - 10 + 100) / 200 = 0.7. In a range
        // from 0 to 10 that is 7, or 3 when reversed.
        var share = (place - grip - way.Rect.Position) / Vector2.Max(way.Rect.Size, new Vector2(0.001f));
        var along = Math.Clamp(IsUpright ? share.Y : share.X, 0, 1);
        Set(float.Lerp(minValue, maxValue, IsReversed ? 1 - along : along), tells: true);
    }

    private void ShowValue()
    {
        var share = IsReversed ? 1 - NormalizedValue : NormalizedValue;
        if (Knob is { } knob)
            Span(knob, share, share);
        // A reversed bar grows from the far end: at a normalised value of 0.3 it spans 0.7 to 1,
        // otherwise 0 to 0.3.
        if (Bar is { } bar)
            Span(bar, IsReversed ? share : 0, IsReversed ? 1 : share);
    }

    private void Span(RectTransform part, float from, float to)
    {
        // Only the anchors along the slider change; those across it keep what the layout gave
        // them.
        part.AnchorMin = IsUpright ? new Vector2(part.AnchorMin.X, from) : new Vector2(from, part.AnchorMin.Y);
        part.AnchorMax = IsUpright ? new Vector2(part.AnchorMax.X, to) : new Vector2(to, part.AnchorMax.Y);
    }
}
