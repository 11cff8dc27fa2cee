namespace Programming;

public static class CanvasUtility
{
    public const string HiddenTag = "ZIBHidden";
    public const string DefaultTag = "Untagged";

    /// <summary>Hides or shows an object. A hidden one leaves no ghost when its block is about to snap.</summary>
    public static void HideOnCanvas(EngineObject target, bool hide)
    {
        target.SetActive(!hide);
        SetTagRecursively(target.Transform, hide ? HiddenTag : DefaultTag);
    }

    /// <summary>Tags an object and those directly below it, and no others.</summary>
    public static void SetTagRecursively(Transform place, string tag)
    {
        place.Object.Tag = tag;
        foreach (var child in place.Children)
            child.Object.Tag = tag;
    }
}
