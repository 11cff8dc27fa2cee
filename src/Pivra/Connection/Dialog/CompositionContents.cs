/*
 * Carries what the views of the connection dialog show, as records that share a header and an
 * illustration and add what one kind of view needs.
 */
namespace Halix;

/// <summary>What a view of the connection dialog is to show.</summary>
public record CompositionContent(string Header = "", Sprite? Illustration = null);

public record DismissableCompositionContent(string Header, Sprite? Illustration) : CompositionContent(Header, Illustration)
{
    /// <summary>
    /// False unless the creator sets it.
    /// </summary>
    public bool Dismissable { get; init; }
}

public sealed record MessageCompositionContent(string Header, Sprite? Illustration) : DismissableCompositionContent(Header, Illustration)
{
    public bool DisplayHintsButton { get; init; }
}

public sealed record FirmWareCompositionContent(string Header, Sprite? Illustration, FirmWareCompositionContent.EState State)
    : CompositionContent(Header, Illustration)
{
    public enum EState
    {
        Request = 0,
        Flashing = 1,
    }

    public string ConfirmButtonText { get; init; } = "";

    /// <summary>
    /// Can be null, so check it before calling.
    /// </summary>
    public ConfirmFlashFirmware? ConfirmFirmwareFlash { get; init; }
}

/// <summary>
/// Its own header stays empty and its illustration null; the three hints bring theirs.
/// </summary>
public sealed record HintCompositionContent(CompositionContent BatteryHint, CompositionContent BluetoothHint, CompositionContent WebHint) : CompositionContent;
