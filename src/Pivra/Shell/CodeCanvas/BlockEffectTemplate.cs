/*
 * Assembles the block effect in code. Build creates the controller's object and gives it its
 * sprites and a template; BuildEffect makes what the template stands for, a halo with rays and
 * stars inside it, and hands these parts and their modifiers to UIBlockEffect. The rays play the
 * shared Spark plan, whose trigger and state names come from UIBlockEffect.
 */
using System.Numerics;
using Cardboard;

namespace Halix;

/// <summary>A flickering halo behind a block that runs, rays around a start block that fires, and stars from one that begins to listen.</summary>
internal static class BlockEffectTemplate
{
    private const float SparkSeconds = 0.4f;

    /// <summary>
    /// Alpha falls from 1 at about 0.13 s to 0 at 0.4 s, while the scale grows from 0.6 to 1.05.
    /// The rays are thus gone just as they reach full size, and need no way back to Dark.
    /// </summary>
    private static readonly AnimatorPlan Spark = new AnimatorPlan()
        .Takes(ParameterKind.Trigger, UIBlockEffect.SparkTrigger)
        .State("Dark", new Clip(0).Move<Image>("Alpha", Curve.Constant(0), SetAlpha))
        .State(UIBlockEffect.SparkState, new Clip(SparkSeconds)
            .Move<Image>("Alpha", Curve.EaseInOut(SparkSeconds / 3, 1, SparkSeconds, 0), SetAlpha)
            .Move<Image>("Scale", new Curve(new CurveKey(0, 0.6f, OutSlope: 3), new CurveKey(SparkSeconds, 1.05f)), static (rays, scale) => rays.Scaled(scale)))
        .Go(from: null, UIBlockEffect.SparkState, Condition.Is(UIBlockEffect.SparkTrigger));

    public static void Build(World world) => world.CreateObject("Block effects").AddComponent<BlockEffectController>(made =>
    {
        (made.RegularSprite, made.EndTriggerSprite) = (world.Sprite("Shell/Effects/Halo"), world.Sprite("Shell/Effects/EndHalo"));
        // Must be set by the time the controller's OnCreated fills its pool, which instantiates
        // this template.
        made.EffectTemplate = new Template("Block effect", BuildEffect);
    });

    private static void BuildEffect(EngineObject home)
    {
        var halo = home.Area(Color.White).Center().PassingHits().OutOfLine();
        // Four segments between two end caps. The height is scaled by 1 where the noise is 0 and
        // by 1.1 where it is 1, so at 0.5 it is 1.05.
        halo.With<UIHorizontalNoise>(made => (made.Parts, made.Speed, made.From, made.To) = (4, 3, 1, 1.1f));
        halo.With<UIHorizontalFade>(made => made.TrailValue = 0.6f);
        var rays = halo.Picture("Shell/Effects/Spark", width: 270).Center().PassingHits();
        halo.With<UIBlockEffect>(effect =>
        {
            (effect.BlockImage, effect.AdditionalSize) = (halo, new Vector2(28, 62));
            effect.FadeModifier = halo.With<UIFadeModifier>(made => made.Duration = Motions.Usual);
            effect.VisibilityModifier = halo.With<UISizeModifier>(made => (made.Duration, made.Curve) = (Motions.Quick, Easing.Out));
            // The curve starts and ends at 1, with 0.7 halfway, so the loop closes without a jump.
            effect.IdleModifier = halo.With<UISizeModifier>(made =>
                (made.Duration, made.IsLoopable, made.Curve) = (0.8f, true, new Curve(new CurveKey(0, 1), new CurveKey(0.5f, 0.7f), new CurveKey(1, 1))));
            effect.TriggerEffectAnimator = rays.Animated(Spark);

            // They start behind the block, and have to get clear of it before they fade.
            effect.TriggerListeningEffect = halo.Add<ParticleBurst>("Stars", stars =>
            {
                (stars.Sprite, stars.Color) = (home.World.Sprite("Shell/Title/Star"), Paints.Yellow);
                (stars.Count, stars.Size, stars.Speed, stars.Lifetime, stars.Gravity) = (24, 56, 420, 0.9f, Vector2.Zero);
            }).Center(width: 170, height: 170).PassingHits();
        });
    }

    /// <summary>
    /// Replaces the whole colour, not just its alpha: a tint given to the picture would be lost.
    /// </summary>
    private static void SetAlpha(Image picture, float alpha) => picture.Color = Color.White.WithAlpha(alpha);
}
