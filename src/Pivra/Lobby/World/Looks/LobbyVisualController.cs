using System.Collections;

namespace Halix;

/// <summary>Dims and greys the lobby, through the global values that its <see cref="LobbyLook"/>s read.</summary>
public sealed class LobbyVisualController : Component
{
    public const string SaturationProperty = "_Saturation";
    public const string ModelSaturationProperty = "_ModelSaturation";
    public const string MultiplicationProperty = "_Multiplication";
    public const string BackgroundTintNormalized = "_BackgroundTint";
    public const string BackgroundTintDark = "_BackgroundTintDark";
    public const string BackgroundTintLight = "_BackgroundTintLight";
    public const string LobbyTintProperty = "_LobbyTint";
    public const string ModelTintProperty = "_ModelTint";

    private Routine? _animationRoutine;

    [Authored]
    public LobbyColorAnimation OnBoardingColorConfig { get; set; } = null!;

    [Authored]
    public LobbyColorAnimation ModelSelected { get; set; } = null!;

    [Authored]
    public Color LobbyTint { get; set; } = Color.White;

    [Authored]
    public Color ModelTint { get; set; } = Color.White;

    [Authored]
    public Color DarkTint { get; set; } = Color.Black;

    [Authored]
    public Color LightTint { get; set; } = Color.White;

    public bool IsAnimating { get; private set; }

    private LookValues Globals => World.Display.Globals;

    public void PlayModelSelected(bool reverse, bool immediately) => PlayColorAnimation(ModelSelected, reverse, immediately);

    public void PlayOnBoarding(bool reverse, bool immediately) => PlayColorAnimation(OnBoardingColorConfig, reverse, immediately);

    /// <summary>While one plays, another is dropped unless it is immediate.</summary>
    public void PlayColorAnimation(LobbyColorAnimation colorAnimation, bool reverse, bool immediately)
    {
        if (immediately)
        {
            StopRoutine(_animationRoutine);
            IsAnimating = false;
            DoAnimate(colorAnimation, reverse ? 0 : 1);
        }
        else if (!IsAnimating)
        {
            _animationRoutine = StartRoutine(Play(colorAnimation, reverse));
        }
    }

    public void SetShaderFloat(string property, LobbyTweenSet tweenSet, float normalizedValue) => Globals[property] = tweenSet.At(normalizedValue);

    /// <summary>The global values outlive a lobby, and the last one was left dimmed.</summary>
    protected override void OnCreated()
    {
        Globals[LobbyTintProperty] = LobbyTint;
        Globals[ModelTintProperty] = ModelTint;
        Globals[BackgroundTintDark] = DarkTint;
        Globals[BackgroundTintLight] = LightTint;
        DoAnimate(ModelSelected, 0);
        Globals[BackgroundTintNormalized] = 0.5f;
    }

    private void DoAnimate(LobbyColorAnimation animation, float time)
    {
        SetShaderFloat(SaturationProperty, animation.Lobby, time);
        SetShaderFloat(MultiplicationProperty, animation.LobbyTint, time);
        SetShaderFloat(ModelSaturationProperty, animation.Models, time);
        SetShaderFloat(BackgroundTintNormalized, animation.Background, time);
    }

    private IEnumerator Play(LobbyColorAnimation animation, bool reverse)
    {
        IsAnimating = true;
        for (var share = 0f; share < 1;)
        {
            share = MathF.Min(1, share + World.Clock.Delta / animation.Duration);
            DoAnimate(animation, reverse ? 1 - share : share);
            yield return null;
        }

        IsAnimating = false;
    }
}
