/*
 * Loads two pictures of a model from its bundle: the portrait, which pops in once it is there, and
 * the cheering one, which Cheer puts over it. Without bundle information the picture stays hidden,
 * as TitleTemplate made it.
 */
using System.Collections;

namespace Halix;

/// <summary>A model in front of the gate. It comes when its pictures have been loaded, and cheers when the gate opens.</summary>
internal sealed class TitleFigure : Component
{
    private Sprite? cheering;
    private bool holdsBundle;

    [Authored]
    public ModelType Model { get; set; }

    [Authored]
    public Image Picture { get; set; } = null!;

    [Authored]
    public UIModifier Arrival { get; set; } = null!;

    private string Bundle => "models/" + Model.ToString().ToLowerInvariant();

    /// <summary>
    /// The field is null until Arrive has finished, so a gate that opens earlier gets no cheering
    /// picture.
    /// </summary>
    public void Cheer() => Picture.OverrideSprite = cheering;

    protected override void OnFirstUpdate() => StartRoutine(Arrive());

    protected override void OnDestroyed()
    {
        if (holdsBundle)
            AssetBundleManager.Instance?.UnloadAssetBundle(Bundle, force: false);
    }

    private IEnumerator Arrive()
    {
        yield return AssetBundleUtility.WaitForInformation();
        if (AssetBundleUtility.Information is null)
            yield break;

        var portrait = AssetBundleManager.Instance.LoadAssetAsync(Bundle, "portrait", typeof(Sprite));
        // Set as soon as the load is asked for, so that a figure destroyed during the wait still
        // gives the bundle back.
        holdsBundle = true;
        yield return portrait;
        Picture.Sprite = portrait.GetAsset<Sprite>();
        Picture.Enabled = Picture.Sprite is not null;
        Arrival.Go(reverse: false, isImmediate: false);

        var cheer = AssetBundleManager.Instance.LoadAssetAsync(Bundle, "cheer", typeof(Sprite));
        // Pairs with the second load; the first is paired with the unload in OnDestroyed.
        AssetBundleManager.Instance.UnloadAssetBundle(Bundle, force: false);
        yield return cheer;
        cheering = cheer.GetAsset<Sprite>();
    }
}
