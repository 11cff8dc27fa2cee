/*
 * Checks when resources are freed that several scopes may own at once. Scopes take resources in by
 * AddResource or GetTexture and give them up in Dispose; IsCondemned then tells whether a resource
 * was really freed, and IsLoaded whether a packaged one was unloaded. The last test turns to
 * BoundedCache, which loads values by key and hands back those it drops.
 */
using Coding.Tests.Framework.Logging;
using Engine.Drawing;
using Kivo.Logger;
using Programming;

namespace Coding.Tests.Resources;

public sealed class ResourceScopeTests : AppTest
{
    private readonly Sprite sprite = new(new PixelTexture(1, 1));

    [Fact]
    public void A_resource_goes_with_its_last_owner()
    {
        var (first, second, single) = (new ResourceScope(), new BasicResourceScope(), new SingletonResourceScope(sprite, isEngineResource: false));
        // Added twice on purpose: a single Dispose of the scope must give up both entries.
        first.AddResource(sprite, isEngineResource: false);
        first.AddResource(sprite, isEngineResource: false);
        second.AddResource(sprite.Texture, isEngineResource: false);

        first.Dispose();
        // The singleton scope still owns the sprite. Once that goes too the sprite is freed, but
        // its texture stays because the second scope owns it separately.
        Assert.False(sprite.IsCondemned);
        single.Dispose();
        Assert.True(sprite.IsCondemned);
        Assert.False(sprite.Texture.IsCondemned);
        second.Dispose();
        Assert.True(sprite.Texture.IsCondemned);
    }

    [Fact]
    public void What_ships_with_the_app_is_only_unloaded()
    {
        var packaged = new Sprite(PixelTexture.Packaged(new PixelTexture(2, 3).ToPng, "packaged"));
        // The width comes out of the packaged 2 by 3 picture, so its data has been read before the
        // scope unloads it.
        Assert.Equal(2, packaged.Texture.Width);
        var scope = new BasicResourceScope();
        scope.AddResource(packaged, isEngineResource: true);

        scope.Dispose();

        Assert.False(packaged.IsCondemned);
        Assert.False(packaged.Texture.IsLoaded);
    }

    [Fact]
    [MayLog("SharedResourceTracker")]
    public void A_failure_while_freeing_stops_nothing()
    {
        var log = new RecordingAppender();
        LogManager.AddAppender(log);
        var scope = new BasicResourceScope();
        scope.AddResource(new Stubborn());
        scope.AddResource(sprite, isEngineResource: false);

        scope.Dispose();
        // The second call must neither throw nor free again; a repeated attempt would add a second
        // log record and break Assert.Single.
        scope.Dispose();

        Assert.True(sprite.IsCondemned);
        Assert.StartsWith("Exception in disposal of resource ", Assert.Single(log.Records).Text);
    }

    [Fact]
    public void A_picture_is_read_once_and_owned()
    {
        var folder = new ProjectFolder(World.Folders.PersistentData, SaveStrategy.NormalSave);
        folder.SaveBinaryData("icon.png", new PixelTexture(4, 5).ToPng());
        folder.SaveText("text.png", "no picture");
        var scope = new ResourceScope();

        var texture = scope.GetTexture(folder, "icon.png")!;
        // With the file gone, the second request can only be answered from what the scope has
        // kept.
        folder.DeleteFile("icon.png");

        Assert.Same(texture, scope.GetTexture(folder, "icon.png"));
        Assert.Throws<InvalidDataException>(() => scope.GetTexture(folder, "text.png"));
        scope.Dispose();
        Assert.True(texture.IsCondemned);
    }

    [Fact]
    public void A_full_cache_keeps_what_is_used_most_and_an_emptied_one_what_it_gets_next()
    {
        var events = new List<string>();
        using var cache = new BoundedCache<string, string>(2, Load, value => events.Add("-" + value));

        // When "c" arrives the cache of two is full, "a" has been used three times and "b" once,
        // so "b" goes. "+c" comes before "-b" because the new value is loaded first. The final "a"
        // is a hit and leaves no event.
        foreach (var key in new[] { "a", "b", "a", "a", "c", "a" })
            cache.Lookup(key);

        Assert.Equal(["+a", "+b", "+c", "-b"], events);

        events.Clear();
        // Dispose empties the cache but leaves it usable: both keys are loaded anew, and neither
        // pushes the other out.
        cache.Dispose();
        cache.Lookup("a");
        cache.Lookup("c");
        Assert.Equal(["-a", "-c", "+a", "+c"], events);

        string Load(string key)
        {
            events.Add("+" + key);
            return key;
        }
    }

    private sealed class Stubborn : IDisposable
    {
        public void Dispose() => throw new InvalidOperationException();
    }
}
