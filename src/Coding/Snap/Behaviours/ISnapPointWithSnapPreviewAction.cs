namespace Modules.SnapSystem;

/// <summary>
/// A behaviour that is told while a dragged block previews a snap onto its point. Both calls repeat with every move.
/// </summary>
internal interface ISnapPointWithSnapPreviewAction
{
    void OnPreviewStart();

    void OnPreviewEnd();
}
