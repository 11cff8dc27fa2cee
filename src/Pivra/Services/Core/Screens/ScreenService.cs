/*
 * Wraps the platform's ScreenRotation, which holds the real orientation and four flags for the
 * sides it may turn to. Locking clears the flags and enabling sets them, each before the
 * orientation is written. Cache and Restore let a caller change all this for a while and then put
 * it back. Update compares the orientation with the last one seen and raises the event.
 */
using Kivo.Logger;

namespace Kivo.Core;

/// <summary>Locks and frees the way up of the screen, and tells when that changes.</summary>
public sealed class ScreenService(ScreenRotation rotation)
{
    private static readonly ILog Logger = LogManager.GetLogger<ScreenService>();

    /// <summary>
    /// Starts with the present orientation, so the first Update raises nothing unless it has
    /// changed since.
    /// </summary>
    private ScreenOrientation lastSeen = rotation.Orientation;
    private ScreenOrientationStatus? cached;

    public event Action? OnOrientationChangedEvent;

    /// <summary>What was last set through this service.</summary>
    public ScreenOrientation CurrentOrientation { get; private set; }

    /// <summary>
    /// Asks the screen itself and not CurrentOrientation. Both this and IsLandscape are false for a
    /// value outside the four they name.
    /// </summary>
    public bool IsPortrait => rotation.Orientation is ScreenOrientation.Portrait or ScreenOrientation.PortraitUpsideDown;

    public bool IsLandscape => rotation.Orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;

    public void LockOrientationTo(ScreenOrientation screenOrientation)
    {
        ChangeAll(false);
        rotation.Orientation = CurrentOrientation = screenOrientation;
    }

    public void EnableAutoRotation()
    {
        ChangeAll(true);
        rotation.Orientation = CurrentOrientation = ScreenOrientation.AutoRotation;
    }

    public void ChangeAll(bool value) => rotation.TurnsToLandscapeLeft = rotation.TurnsToLandscapeRight = rotation.TurnsToPortrait = rotation.TurnsToPortraitUpsideDown = value;

    /// <summary>
    /// Holds one state only: a second call overwrites the first, so nested use does not get the
    /// outer state back.
    /// </summary>
    public void CacheScreenOrientation() =>
        cached = new(rotation.Orientation, rotation.TurnsToLandscapeLeft, rotation.TurnsToLandscapeRight, rotation.TurnsToPortrait, rotation.TurnsToPortraitUpsideDown);

    public void RestoreCachedScreenOrientation()
    {
        // Without an earlier CacheScreenOrientation there is nothing to restore. The cached state
        // is kept, so it can be restored again.
        if (cached is not var (orientation, left, right, portrait, upsideDown))
            return;

        rotation.TurnsToLandscapeLeft = left;
        rotation.TurnsToLandscapeRight = right;
        rotation.TurnsToPortrait = portrait;
        rotation.TurnsToPortraitUpsideDown = upsideDown;
        // Any allowed side means that the screen was turning freely: Portrait cached with one flag
        // set comes back as AutoRotation, while LandscapeLeft with all four off comes back as a
        // lock to LandscapeLeft.
        rotation.Orientation = left || right || portrait || upsideDown ? ScreenOrientation.AutoRotation : orientation;
        Logger.Info("autorotateToLandscapeLeft = " + left);
        Logger.Info("autorotateToLandscapeRight = " + right);
        Logger.Info("autorotateToPortrait = " + portrait);
        Logger.Info("autorotateToPortraitUpsideDown = " + upsideDown);
        Logger.Info("orientation = " + rotation.Orientation);
    }

    /// <summary>Once a frame.</summary>
    internal void Update()
    {
        if (rotation.Orientation == lastSeen)
            return;

        // Stored before the event, so that a handler that throws does not make the same change
        // count again in the next frame.
        lastSeen = rotation.Orientation;
        OnOrientationChangedEvent?.Invoke();
    }

    private sealed record ScreenOrientationStatus(
        ScreenOrientation currentOrientation,
        bool autorotateToLandscapeLeft,
        bool autorotateToLandscapeRight,
        bool autorotateToPortrait,
        bool autorotateToPortraitUpsideDown);
}
