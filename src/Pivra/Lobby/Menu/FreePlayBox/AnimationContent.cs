/*
 * Keeps the clock, spin and colour of one pooled brick, while its position and scale are set from
 * outside through SetPosition and SetScale. Setup switches it on with fresh random values,
 * DoUpdate must then be called for it to advance, and Deactivate makes it available again.
 */
using System.Numerics;

namespace Halix;

/// <summary>One flying brick.</summary>
public sealed class AnimationContent : UiComponent, PoolableObject
{
    private float _rotationVelocity;
    private float _delay;
    private float angle;

    /// <summary>Once a flight, when it lands.</summary>
    public event Action? onCompleted;

    [Authored]
    public Image Image { get; set; } = null!;

    [Authored]
    public Color[] Colors { get; set; } = [Color.White];

    /// <summary>In degrees, to either side.</summary>
    [Authored]
    public float RandomStartRotationRange { get; set; } = 90;

    /// <summary>In degrees an update, to either side.</summary>
    [Authored]
    public float RandomRotationVelocityRange { get; set; } = 10;

    /// <summary>In seconds, more or less.</summary>
    [Authored]
    public float RandomDurationRange { get; set; } = 0.2f;

    public float Duration { get; private set; }

    /// <summary>How much higher than the others it flies.</summary>
    public float YAdditional { get; private set; }

    public float TimeAnimated { get; private set; }

    public bool IsDone { get; private set; }

    public bool IsAvailable() => !Object.ActiveSelf;

    /// <summary>
    /// Nothing to do here, as Setup switches the object on. Until then an inactive brick still
    /// counts as available.
    /// </summary>
    public void Activate()
    {
    }

    public void Deactivate() => Object.SetActive(false);

    public void Setup(float delay, float duration, float yAdditionalRange)
    {
        Object.SetActive(true);
        (TimeAnimated, _delay, IsDone) = (0, delay, false);
        // With a duration of 1 and the range of 0.2 it lasts from 0.8 to 1.2 seconds.
        Duration = duration + Within(RandomDurationRange);
        YAdditional = Within(yAdditionalRange);
        this.Turned(angle = Within(RandomStartRotationRange));
        _rotationVelocity = Within(RandomRotationVelocityRange);
        Image.Color = Colors[World.Random.Next(Colors.Length)];
    }

    public void DoUpdate(float dt)
    {
        // The update that uses up the delay doesn't move the brick yet: with a delay of 0.05 and
        // steps of 0.02, the fourth update is the first to count.
        if (_delay > 0)
        {
            _delay -= dt;
            return;
        }

        TimeAnimated += dt;
        this.Turned(angle += _rotationVelocity);
        if (IsDone || TimeAnimated <= Duration)
            return;

        // Set before the event, so that a handler may call Setup again without its false being
        // overwritten.
        IsDone = true;
        onCompleted?.Invoke();
    }

    /// <summary>In the world.</summary>
    public void SetPosition(float x, float y) => Transform.Position = new Vector3(x, y, Transform.Position.Z);

    public void SetScale(float scale) => this.Scaled(scale);

    private float Within(float range) => range * (2 * World.Random.NextSingle() - 1);
}
