namespace Modules.SnapSystem;

public interface ISnapSoundRepo
{
    /// <param name="key">The snap engine's own are "Grab", "Snap", "Drop" and "Delete".</param>
    void PlaySound(string key);
}
