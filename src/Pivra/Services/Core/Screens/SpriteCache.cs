using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Core;

/// <summary>Pictures by their address, each downloaded once however many ask for it meanwhile.</summary>
public sealed class SpriteCache(INetworkManager networkManager)
{
    private static readonly ILog Logger = LogManager.GetLogger<SpriteCache>();

    private readonly Dictionary<string, Promise<Sprite?>> sprites = [];

    public static Sprite CreateSprite(Texture tex) => new(tex);

    /// <summary>Resolves with null when the download fails; the next call tries again.</summary>
    public Promise<Sprite?> GetCachedSprite(string url) =>
        sprites.TryGetValue(url, out var known) && (!known.IsDone || known.GetResult()?.Texture.IsAlive() == true) ? known : sprites[url] = Download(url);

    private async Promise<Sprite?> Download(string url)
    {
        try
        {
            var response = await networkManager.HTTPService.GetTexture(WebAddress.Parse(url));
            return CreateSprite(response.Data as Texture ?? throw new InvalidDataException("The answer is no picture."));
        }
        catch (Exception error)
        {
            Logger.Warn($"Failed to download texture from : {url}    Exception : {error.Message}");
            return null;
        }
    }
}
