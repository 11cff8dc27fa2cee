/*
 * Shows one key's value in whichever language is current. On creation it subscribes Refresh to the
 * library's updates, and setting Key later runs Refresh as well. Refresh looks the key up and
 * passes the value to the one hook that fits its type, so a subclass overrides only the hooks it
 * needs.
 */
namespace Tovmark.Localization;

/// <summary>Base of components that take the value of one key in every language. A key that is missing changes nothing.</summary>
public class LocalizedListener : Component
{
    /// <summary>
    /// Until OnCreated has run, setting Key only stores it, so no hook runs on a component that
    /// isn't set up.
    /// </summary>
    private bool isListening;

    /// <summary>A new one takes effect at once.</summary>
    [Authored]
    public LanguageKey Key
    {
        get;
        set
        {
            field = value;
            if (isListening && Localization.isLoaded)
                Refresh();
        }
    } = new();

    protected override void OnCreated()
    {
        isListening = true;
        // When a language is loaded already, this calls Refresh before it returns.
        Localization.AddUpdateListener(Refresh);
    }

    protected override void OnDestroyed() => Localization.RemoveUpdateListener(Refresh);

    protected virtual void OnLocalizedTextUpdated(string text)
    {
    }

    protected virtual void OnLocalizedSpriteUpdated(Sprite? sprite)
    {
    }

    protected virtual void OnLocalizedTextureUpdated(Texture? texture)
    {
    }

    protected virtual void OnLocalizedAudioClipUpdated(AudioClip? clip)
    {
    }

    private void Refresh()
    {
        if (!Localization.TryGet(Key, out var value))
            return;

        switch (value.Type)
        {
            case LanguageValue.EType.String:
                OnLocalizedTextUpdated(Localization.GetAsString(value));
                break;
            case LanguageValue.EType.Sprite:
                OnLocalizedSpriteUpdated(Localization.GetAsSprite(value));
                break;
            case LanguageValue.EType.Texture:
                OnLocalizedTextureUpdated(Localization.GetAsTexture(value));
                break;
            default:
                OnLocalizedAudioClipUpdated(Localization.GetAsAudioClip(value));
                break;
        }
    }
}
