using Cardboard;

namespace Halix;

/// <summary>The kit's controls as the shell uses them: they sound, and answer only while their canvas takes input.</summary>
public static class ShellControls
{
    private static readonly AnimatorPlan Pressing = PlanPressing();

    public static ButtonBehaviour ShellButton(this Component parent, string name, Sign? sign, Color? paint = null) =>
        parent.ShellButton<ButtonBehaviour>(name, sign, paint);

    public static T ShellButton<T>(this Component parent, string name, Sign? sign, Color? paint = null) where T : ButtonBehaviour, new() =>
        parent.Key(name, sign, paint).AsShellButton<T>();

    /// <summary>Makes a button of a key, or of a picture or a card that is <c>Pressable</c>. It clicks in the frame after its release.</summary>
    public static T AsShellButton<T>(this Component look) where T : ButtonBehaviour, new()
    {
        var animator = look.Animated(Pressing);
        return look.With<T>(button =>
        {
            button.Image = look.GetComponent<Face>()?.Sign ?? look.GetComponent<Image>();
            button.ButtonAnimator = animator;
            button.PressedTrigger = ButtonAnimationEnum.RegularPressed;
            button.ReleasedTrigger = ButtonAnimationEnum.RegularReleased;
        });
    }

    public static T OnClick<T>(this T button, Action action) where T : ButtonBehaviour
    {
        button.onClicked += action;
        return button;
    }

    public static Toggle ShellToggle(this Component parent, string name, Sign? sign, Color? paint = null) => parent.ToggleButton(name, sign, paint).Sounding();

    public static Toggle ShellSwitch(this Component parent, string name) => parent.Switch(name).Sounding();

    /// <summary>Gives any control a sound for its click, or a shell button another.</summary>
    public static T Sounding<T>(this T control, EAudioClip clip = EAudioClip.Button) where T : Selectable
    {
        if (control is ButtonBehaviour button)
            button.Clip = clip;
        else
            (control.GetComponent<ClickSound>() ?? control.With<ClickSound>()).Clip = clip;
        return control;
    }

    /// <summary>For a key that turns pages: a double click turns one, and hammering many.</summary>
    public static T TurningPages<T>(this T key) where T : Selectable
    {
        key.With<SingleStep>(step => step.TakesHammering = true);
        return key;
    }

    private static AnimatorPlan PlanPressing()
    {
        var released = ButtonAnimation.GetKey(ButtonAnimationEnum.RegularReleased);
        var plan = Plans.Pressing(ButtonAnimation.GetKey(ButtonAnimationEnum.Default), ButtonAnimation.GetKey(ButtonAnimationEnum.RegularPressed), released);
        plan[released].Clip!.Call<ButtonBehaviour>(time: 0, static button =>
        {
            button.PlayAudio();

            // The input may have gone off since the release, and a back button would go back all the same.
            if (button.IsInteractable())
                button.OnClicked();
        });
        return plan;
    }
}
