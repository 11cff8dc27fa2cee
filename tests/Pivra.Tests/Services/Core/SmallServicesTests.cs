/*
 * Checks two small helpers: the screen service, which can lock the orientation and later return to
 * a cached one, and the object pool. The cache has to be filled before the lock, or there is
 * nothing right to restore.
 */
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Kivo.Core;

namespace Pivra.Tests.Services.Core;

public sealed class SmallServicesTests : ServicesTest
{
    [Fact]
    public void AnOrientationIsLockedToldAndRestored()
    {
        Start();
        var (screen, changes) = (Root.screenService, 0);
        screen.OnOrientationChangedEvent += () => changes++;
        screen.EnableAutoRotation();
        screen.CacheScreenOrientation();

        screen.LockOrientationTo(ScreenOrientation.Portrait);
        World.Step(2);
        Assert.Equal((true, false, 1), (screen.IsPortrait, World.Rotation.TurnsToPortrait, changes));

        screen.RestoreCachedScreenOrientation();
        Assert.Equal((ScreenOrientation.AutoRotation, true), (World.Rotation.Orientation, World.Rotation.TurnsToPortrait));
    }

    [Fact]
    public void APoolGrowsOnlyWhileAllItsCopiesAreTaken()
    {
        var pool = new ObjectPool<Label>(new Template("Row", row => row.AddComponent<Label>()), 2);
        Label Take()
        {
            var label = pool.GetFirstAvailable();
            // The active flag is what marks a copy as taken. Two copies exist at first, the third
            // Take adds one, and the fourth reuses the one switched off.
            label.Object.SetActive(true);
            return label;
        }

        Label[] taken = [Take(), Take(), Take()];
        taken[1].Object.SetActive(false);

        Assert.Same(taken[1], Take());
        Assert.Equal(3, World.FindComponents<Label>(withInactive: true).Count);
    }
}
