namespace Programming.Persistence;

/// <summary>Walks over the blocks of stored programs, into each composite block once.</summary>
public abstract class PBlockVisitor
{
    private HashSet<string> compositeCanvasesVisited = [];

    /// <summary>Call it before the first canvas of a walk.</summary>
    public void BeforeVisitingAllBlocks()
    {
        compositeCanvasesVisited = [];
        OnVisitingBegins();
    }

    /// <summary>Call it after the last canvas.</summary>
    public void AfterVisitingAllBlocks() => OnVisitingEnded();

    public bool IsCompositeBlockCanvasVisited(string typeName) => compositeCanvasesVisited.Contains(typeName);

    public void PrepareCompositeCanvasForVisit(string typeName) => compositeCanvasesVisited.Add(typeName);

    public virtual void OnVisitingBegins()
    {
    }

    public virtual void OnVisitingEnded()
    {
    }

    public abstract void VisitBlock(PBlock block);
}
