using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

/// <summary>Throws a handful of small pictures out of its rectangle, which fly, turn, fade and are gone.</summary>
public sealed class ParticleBurst : Graphic
{
    private readonly List<Particle> particles = [];
    private float age;

    [Authored]
    public Sprite? Sprite { get; set; }

    [Authored]
    public int Count { get; set; } = 20;

    /// <summary>Seconds that the last of them lives; the first goes at half of that.</summary>
    [Authored]
    public float Lifetime { get; set; } = 1;

    [Authored]
    public float Size { get; set; } = 16;

    /// <summary>Canvas units to the second that the fastest of them starts with.</summary>
    [Authored]
    public float Speed { get; set; } = 200;

    /// <summary>What pulls at them all the while: downwards, unless set otherwise.</summary>
    [Authored]
    public Vector2 Gravity { get; set; } = new(0, -300);

    /// <summary>Their size over their life, from 0 to 1.</summary>
    [Authored]
    public Curve SizeOverLife { get; set; } = Curve.Linear(0, 1, 1, 0.5f);

    /// <summary>Their opacity over their life, from 0 to 1.</summary>
    [Authored]
    public Curve OpacityOverLife { get; set; } = Curve.EaseInOut(0.5f, 1, 1, 0);

    /// <summary>Whether any of them is still alive.</summary>
    public bool IsPlaying => particles.Count > 0;

    public void Play()
    {
        age = 0;
        particles.Clear();
        var random = World.Random;
        for (var i = 0; i < Count; i++)
        {
            var start = RectTransform.Rect.PointAt(new Vector2(random.NextSingle(), random.NextSingle()));
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            var velocity = new Vector2(cos, sin) * Speed * (0.3f + 0.7f * random.NextSingle());
            particles.Add(new Particle(start, velocity, Lifetime * (0.5f + 0.5f * random.NextSingle()), random.NextSingle() * MathF.Tau, random.NextSingle() * 8 - 4));
        }

        MarkChanged();
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying)
            return;
        age += World.Clock.Delta;
        particles.RemoveAll(particle => particle.Lifetime <= age);
        MarkChanged();
    }

    protected internal override void OnDisabled() => particles.Clear();

    protected internal override void Draw(Painter painter, float opacity)
    {
        foreach (var particle in particles)
        {
            var life = age / particle.Lifetime;
            var size = Size * SizeOverLife.At(life);
            var place = particle.Start + particle.Velocity * age + Gravity * age * age / 2;
            var matrix = Matrix4x4.CreateRotationZ(particle.Turn + particle.Spin * age);
            matrix.Translation = new Vector3(place, 0);
            painter.Place(matrix * RectTransform.LocalToWorld);

            var (area, tint) = (new Rect(-size / 2, -size / 2, size, size), Faded(opacity * OpacityOverLife.At(life)));
            if (Sprite.IsAlive())
                painter.DrawSprite(Sprite, area, tint, Material);
            else
                painter.DrawRect(area, tint, Material);
        }
    }

    protected internal override bool Covers(Vector2 local) => false;
}
