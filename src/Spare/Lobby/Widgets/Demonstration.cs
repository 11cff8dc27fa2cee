namespace Halix;

/// <summary>Lets a clip press and release a button that is only shown.</summary>
public sealed class buttonFeedback : Component
{
    [Authored]
    public EngineObject Button { get; set; } = null!;

    public void onButton(string n)
    {
        var trigger = n switch
        {
            "pressReg" => ButtonAnimationEnum.RegularPressed,
            "releaseReg" => ButtonAnimationEnum.RegularReleased,
            "pressLrg" => ButtonAnimationEnum.LargePressed,
            "releaseLrg" => ButtonAnimationEnum.LargeReleased,
            _ => ButtonAnimationEnum.None,
        };
        if (trigger != ButtonAnimationEnum.None)
            Button.GetComponent<Animator>()?.SetTrigger(ButtonAnimation.GetKey(trigger));
    }
}

/// <summary>Lets a clip set the pictured tablet going.</summary>
public sealed class doIpad : Component
{
    /// <summary>With an animator and an <see cref="ipadCounter"/>.</summary>
    [Authored]
    public EngineObject PlayTarget { get; set; } = null!;

    /// <param name="i">By how much its score rises from now on.</param>
    public void doAnimate(int i)
    {
        PlayTarget.GetComponent<ipadCounter>()?.IntLeap = i;
        PlayTarget.GetComponent<Animator>()?.SetTrigger("isACTIVE");
    }
}

/// <summary>The score on the pictured tablet. It has three digits, and cheers when they run over.</summary>
public sealed class ipadCounter : Component
{
    private const int LowestStart = 257;
    private const int HighestStart = 377;
    private const int Overflow = 1000;

    private int intScore;

    [Authored]
    public Label Text { get; set; } = null!;

    /// <summary>With the animator that cheers.</summary>
    [Authored]
    public EngineObject PlayTarget { get; set; } = null!;

    [Authored]
    public int IntLeap { get; set; } = 1;

    public void doCounter()
    {
        intScore += IntLeap;
        Text.Text = intScore < Overflow ? $"{intScore:D3}" : "1K!";
        if (intScore < Overflow)
            return;

        intScore = 0;
        PlayTarget.GetComponent<Animator>()?.SetTrigger("is1000");
    }

    protected override void OnFirstUpdate()
    {
        intScore = World.Random.Next(LowestStart, HighestStart + 1);
        doCounter();
    }
}
