using System.Collections;

namespace Halix;

/// <summary>One of the contents of a <see cref="UICompositePanel"/>. It is no panel: its owner sets it up, shows it and unloads it.</summary>
public class UISubPanel : UiComponent
{
    /// <summary>To be called when the child taps a theme or an activity.</summary>
    protected Action<AbstractProgram>? onElementClicked;

    /// <summary>Not while a show fills it. A slide towards it waits for this before it starts.</summary>
    public bool IsReady { get; protected set; }

    /// <summary>Set by those that have animations of their own: a slide towards it doesn't end before them.</summary>
    public bool IsAnimating { get; protected set; }

    public void Setup(Action<AbstractProgram>? elementClicked)
    {
        Object.SetActive(true);
        onElementClicked = elementClicked;
        IsReady = true;
        OnSetup();
    }

    /// <summary>Fills it anew; whether it is ready stays as it is.</summary>
    public void Setup() => OnSetup();

    public virtual void Show(bool immediate) => StartRoutine(Fill(immediate));

    /// <summary>Started by its owner, once it has come into view.</summary>
    public virtual IEnumerator DoPostShow()
    {
        yield return null;
    }

    /// <summary>Lets go of its contents.</summary>
    public virtual void Unload()
    {
    }

    protected virtual void OnSetup()
    {
    }

    protected virtual IEnumerator DoShow(bool immediate)
    {
        yield return null;
    }

    /// <summary>One that fails still gets ready, so that it can be left: until then the input of all panels is off.</summary>
    private IEnumerator Fill(bool immediate)
    {
        IsReady = false;
        try
        {
            yield return DoShow(immediate);
        }
        finally
        {
            (IsReady, IsAnimating) = (true, false);
        }
    }
}
