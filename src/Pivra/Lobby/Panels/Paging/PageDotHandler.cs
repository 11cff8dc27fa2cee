using Modules.Common.Singletons;

namespace Halix;

/// <summary>The row of dots for one number of pages.</summary>
public sealed class PageDotHandler : EngineDisposable
{
    private readonly List<PageDot> pageDots;

    public PageDotHandler(List<PageDot> dots)
    {
        pageDots = dots;
        foreach (var dot in dots)
            dot.OnDotClicked += clicked => OnDotClicked?.Invoke(pageDots.IndexOf(clicked));
    }

    /// <summary>Tells the dot's place in the row.</summary>
    public event Action<int>? OnDotClicked;

    public int Count => pageDots.Count;

    public void Activate(int dotIndex)
    {
        foreach (var (index, dot) in pageDots.Index())
            dot.SetActivation(index == dotIndex);
    }

    /// <summary>Its dots go after this frame is drawn; they mustn't be seen beside the new ones in it.</summary>
    public override void Dispose()
    {
        foreach (var dot in pageDots.Where(dot => dot.IsAlive()))
            dot.Object.SetActive(false);
        base.Dispose();
    }

    protected override void EngineDispose()
    {
        foreach (var dot in pageDots.Where(dot => dot.IsAlive()))
            dot.World.Destroy(dot.Object);
        pageDots.Clear();
    }
}
