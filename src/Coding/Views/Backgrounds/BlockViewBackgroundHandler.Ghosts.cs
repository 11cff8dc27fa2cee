using System.Numerics;

namespace Programming;

/// <summary>The ghost of itself that it leaves where its block would snap, and the shadow that it casts while it is dragged.</summary>
public abstract partial class BlockViewBackgroundHandler
{
    private static readonly Material ShadowMaterial = new(new GhostLook()) { ["_GhostColor"] = Color.Black.WithAlpha(0.22f) };
    private static readonly Vector3 ShadowOffset = new(0, -0.12f, 0);

    private Silhouettes? ghosts;
    private Silhouettes? shadows;
    private EngineObject? shadowHome;

    public void SetGhostAtCurrentPosition(Transform ghostParent)
    {
        ghosts ??= new Silhouettes(BlockViewFactory.Instance.GhostMaterial, "Ghost", this);
        ghosts.Show(CollectGhostSources(), ghostParent);
    }

    /// <param name="cleanup">Whether no other preview of this drag will need them.</param>
    public void RemoveGhost(bool cleanup)
    {
        if (!cleanup)
        {
            ghosts?.Hide();
            return;
        }

        ghosts?.Destroy();
        ghosts = null;
    }

    /// <summary>Casts a shadow on what is below its block, which is above all others while it is dragged.</summary>
    public void Lift()
    {
        shadowHome = World.CreateObject("Shadow", Transform.Parent);
        shadowHome.Transform.SetAsFirstSibling();
        shadows = new Silhouettes(ShadowMaterial, "Shadow", this);
        UpdateShadow();
    }

    public void PutDown()
    {
        World.Destroy(shadowHome);
        (shadowHome, shadows) = (null, null);
    }

    /// <summary>To be called when it has another size.</summary>
    public void UpdateShadow() => shadows?.Show(CollectGhostSources(), shadowHome!.Transform, ShadowOffset);

    /// <summary>Appends lists of the images that leave a ghost.</summary>
    protected virtual void CollectGhostSources(List<List<Image>> acc)
    {
        acc.Add(AllBackgroundImages);
        foreach (var literal in Object.GetComponentsInChildren<LiteralInput>())
            acc.Add(literal.AllBackgroundImages);
    }

    private IEnumerable<Image> CollectGhostSources()
    {
        var sources = new List<List<Image>>();
        CollectGhostSources(sources);
        return sources.SelectMany(images => images);
    }
}
