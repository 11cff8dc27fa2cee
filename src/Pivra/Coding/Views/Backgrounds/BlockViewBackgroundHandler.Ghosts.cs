/*
 * Shows copies of a block's background images as a preview of where it would snap.
 * SetGhostAtCurrentPosition gathers the source images, and SetGhost makes or reuses a ghost for
 * each and lays it over its original. RemoveGhost either hides the ghosts for the next preview or
 * destroys them, and ghostImages carries them between these calls.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Ui;

namespace Programming;

/// <summary>The shadow of itself that it leaves where its block would snap.</summary>
public abstract partial class BlockViewBackgroundHandler
{
    /// <summary>
    /// Maps each original image to its one ghost. Null before the first preview and again after a
    /// cleanup.
    /// </summary>
    private Dictionary<Image, Image>? ghostImages;

    public void SetGhostAtCurrentPosition(Transform ghostParent)
    {
        var sources = new List<List<Image>>();
        CollectGhostSources(sources);
        foreach (var image in sources.SelectMany(images => images))
            SetGhost(image, ghostParent);
    }

    /// <param name="cleanup">Whether no other preview of this drag will need them.</param>
    public void RemoveGhost(bool cleanup)
    {
        if (ghostImages is null)
            return;

        foreach (var ghost in ghostImages.Values)
        {
            // Without cleanup this hides the ghost, which stays in the dictionary to be shown
            // again.
            ghost.Enabled = cleanup;
            if (cleanup)
                World.Destroy(ghost.Object);
        }

        // Destroyed ghosts must not stay in the dictionary, or the next SetGhost would find and
        // reuse them.
        if (cleanup)
            ghostImages = null;
    }

    /// <summary>Appends lists of the images that leave a ghost.</summary>
    protected virtual void CollectGhostSources(List<List<Image>> acc) => acc.Add(AllBackgroundImages);

    private void SetGhost(Image original, Transform ghostParent)
    {
        ghostImages ??= [];
        // A hidden image gets no new ghost, and one made while it was still visible is switched
        // off.
        if (original.Object.Tag == CanvasUtility.HiddenTag)
        {
            ghostImages.GetValueOrDefault(original)?.Enabled = false;
            return;
        }

        // The parent given at creation isn't final: LayOver puts new and reused ghosts alike under
        // the current one.
        if (!ghostImages.TryGetValue(original, out var ghost))
            ghostImages.Add(original, ghost = CreateGhost(original, ghostParent));
        ghost.Enabled = true;
        LayOver(original.RectTransform, ghost.RectTransform, ghostParent);
    }

    private Image CreateGhost(Image original, Transform parent) =>
        parent.AddChild<Image>($"Ghost - {original.Object.Name} for BV={GetHashCode()}", ghost =>
        {
            ghost.Material = BlockViewFactory.Instance.GhostMaterial;
            ghost.Sprite = original.Sprite;
            ghost.KeepsAspect = original.KeepsAspect;
            ghost.Mode = original.Mode;
            ghost.TakesHits = false;
            ghost.Object.Layer = original.Object.Layer;
        });

    private static void LayOver(RectTransform original, RectTransform ghost, Transform ghostParent)
    {
        // World placement needn't be kept, since the lines below set scale, rotation, pivot, size
        // and position anew.
        ghost.SetParent(ghostParent, keepWorldPlacement: false);
        // Divides out the parent's scale so that the ghost ends up as large as its original: 0.5
        // under a parent of 2 gives a local 0.25, and 0.25 times 2 is 0.5 again.
        ghost.LocalScale = original.AccumulatedScale / Vector3.Max(ghostParent.AccumulatedScale, new Vector3(float.Epsilon));
        ghost.Rotation = original.Rotation;
        ghost.Pivot = original.Pivot;
        ghost.Size = original.Size;
        ghost.Position = original.Position;
    }
}
