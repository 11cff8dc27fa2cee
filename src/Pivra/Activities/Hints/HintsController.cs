using System.Collections;

namespace Halix;

/// <summary>Loads the pictures of the open activity's hints, and tells what belongs to each.</summary>
public sealed class HintsController : Component
{
    private readonly List<Sprite> _loadedHints = [];

    private Hint[] hints = [];
    private Dictionary<int, Sprite>? _codeSprites;
    private bool _isSetup;

    /// <summary>The activity is known. Its pictures may still be on their way.</summary>
    public event Action? onHintsReady;

    public int Count => hints.Length;

    public bool Use => Count > 0;

    /// <param name="codeSprites">The pictures of the finished programs, by the ids of their hints.</param>
    public void SetCodeSpriteHints(Dictionary<int, Sprite> codeSprites) => _codeSprites = codeSprites;

    /// <param name="show">Is given the hint's picture, the picture of its program, and its video, which takes the place of the first.</param>
    public void ChangeHint(int index, Action<Sprite?, Sprite?, PivraVideoLoader.VideoInfo?> show)
    {
        if (index >= Count)
            return;

        var hint = hints[index];
        var video = string.IsNullOrEmpty(hint.VideoID) ? null : PivraVideoLoader.Instance?.GetVideo(hint.VideoID);
        show(video is null ? FindPicture(hint.IllustrationIdentifier) : null, _codeSprites?.GetValueOrDefault(hint.Id), video);
    }

    protected override void OnCreated() => ZIBHub.Instance?.onCodeViewReady += OnCodeViewReady;

    protected override void OnDestroyed()
    {
        ZIBHub.Instance?.onCodeViewReady -= OnCodeViewReady;
        _loadedHints.ForEach(picture => picture.Texture.Unload());
        _loadedHints.Clear();

        // They were drawn for this visit, so nothing else frees them.
        foreach (var picture in _codeSprites?.Values.AsEnumerable() ?? [])
            World.Destroy(picture.Texture);
        _codeSprites?.Clear();
        _codeSprites = null;
    }

    private Sprite? FindPicture(string? identifier) => string.IsNullOrEmpty(identifier) ? null
        : _loadedHints.Find(picture => picture.Name == identifier || picture.Name == Path.GetFileNameWithoutExtension(identifier))
            ?? _loadedHints.Find(picture => identifier.Contains(picture.Name, StringComparison.Ordinal));

    private void OnCodeViewReady()
    {
        if (_isSetup)
            return;

        _isSetup = true;
        hints = ZIBHub.Instance.CurrentActivityData?.Hints ?? [];
        foreach (var hint in hints.Where(hint => !string.IsNullOrEmpty(hint.IllustrationIdentifier)))
            StartRoutine(Preload(hint));
        onHintsReady?.Invoke();
    }

    private IEnumerator Preload(Hint hint)
    {
        var load = AssetBundleManager.Instance.LoadAssetAsync(AssetBundleUtility.HintsBundleName, hint.IllustrationIdentifier, typeof(Sprite));
        yield return load;
        if (load.GetAsset<Sprite>() is { } picture)
            _loadedHints.Add(picture);
    }
}
