using System.Numerics;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Opens and closes the one recording dialog, on a canvas of its own.</summary>
public sealed class AudioRecorder : UiComponent, IManager
{
    private static readonly ClassWide<AudioRecorder?> Registered = new();
    private static readonly Vector3 DialogPosition = new(-4.98f, 12, 0);

    private Canvas? canvas;
    private EngineObject? shade;

    /// <summary>None until it has been initialised.</summary>
    public static AudioRecorder? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(BottomUIHandler)];

    /// <summary>Among the resources.</summary>
    [Authored]
    public string DialogTemplatePath { get; set; } = null!;

    /// <summary>Goes onto the palette's canvas: so it leaves the block bright that is lifted out of the palette to be recorded.</summary>
    [Authored]
    public Template ShadeTemplate { get; set; } = null!;

    public AudioRecordingDialog? ActiveAudioRecorderDialog
    {
        get => field is { IsClosed: false } && field.IsAlive() ? field : null;
        private set;
    }

    public int SortingOrder => canvas!.Order;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        canvas = GetComponent<Canvas>();
        EnableAudioRecorderCanvas(false);
        AudioRecordingDialog.OnAudioDialogClosed += OnDialogClosed;
    }

    public void TearDown()
    {
        CloseAudioRecorder(false, false);
        AudioRecordingDialog.OnAudioDialogClosed -= OnDialogClosed;
    }

    /// <summary>A dialog that is still open is closed by force first.</summary>
    /// <inheritdoc cref="AudioRecordingDialog.ConfigRecordingDialog"/>
    public void OpenAudioRecorder(CustomAudioBank? audioBank, Action<bool, bool>? onAudioDialogClosed, Action<string>? onIconChanged, string? iconPath)
    {
        CloseAudioRecorder(false, true);
        CanvasHandler.Instance.RegisterProjectOnLifespanChanged(OnProjectChanged);
        EnableAudioRecorderCanvas(true);

        var dialog = World.Instantiate(World.Resources.Load<Template>(DialogTemplatePath)!, Transform).GetComponent<AudioRecordingDialog>()!;
        dialog.Scaled(1).RectTransform.AnchoredPosition3D = DialogPosition;
        dialog.ConfigRecordingDialog(audioBank, onAudioDialogClosed, onIconChanged, iconPath);
        ActiveAudioRecorderDialog = dialog;

        var palette = PaletteCanvas.Instance.Transform;
        shade = World.Instantiate(ShadeTemplate, palette);
        shade.Layer = palette.Object.Layer;
        InputBlockerManager.Instance.CreateInputBlocker(palette, () => CloseAudioRecorder(false, false), setAsFirst: false, attachToRoot: true);
    }

    /// <param name="forceClose">At once; otherwise it closes in the next frame.</param>
    public void CloseAudioRecorder(bool ignoreOnDialogClosedCallback, bool forceClose)
    {
        if (ActiveAudioRecorderDialog is not { } dialog)
            return;

        if (ignoreOnDialogClosedCallback)
            dialog.DropClosedCallback();
        StandDown();
        if (forceClose)
            dialog.Close(forceClose: true);
        else
            dialog.OnCloseClicked();
    }

    public void EnableAudioRecorderCanvas(bool enable) => canvas?.Enabled = enable;

    private void OnProjectChanged(ProjectLifespan? ended, ProjectLifespan? begun) => CloseAudioRecorder(false, true);

    /// <summary>The dialog also closes by itself, and its opener may have opened the next one by now.</summary>
    private void OnDialogClosed()
    {
        if (ActiveAudioRecorderDialog is null)
            StandDown();
    }

    private void StandDown()
    {
        EnableAudioRecorderCanvas(false);
        World.Destroy(shade);
        CanvasHandler.Instance.UnregisterProjectOnLifespanChanged(OnProjectChanged);
    }
}
