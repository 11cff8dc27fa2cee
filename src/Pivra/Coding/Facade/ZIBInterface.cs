using System.Globalization;
using System.Numerics;
using Modules.Common.DeviceAddressLookup;
using Pivra;

namespace Programming;

/// <summary>The coding component as its host sees it. Blocks are named by their <see cref="Modules.SnapSystem.ISnapBlock.Name"/>.</summary>
public abstract class ZIBInterface
{
    public const float DefaultLongPressTime = 2;

    private static readonly ClassWide<ZIBInterface?> Registered = new();

    /// <summary>The user wants help on a block, named by its type, or on a button.</summary>
    public event Action<string>? OnHelpAssistanceRequest;

    public event Action<MessageType, string>? OnZIBMessage;

    /// <summary>The culture was set, if only to what it was.</summary>
    public event Action<CultureInfo>? OnCultureInfoChanged;

    /// <summary>Holds until the host sets one.</summary>
    public static CultureInfo DefaultCulture { get; } = CultureInfo.GetCultureInfo("en");

    /// <summary>None until the component has started.</summary>
    public static ZIBInterface? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <summary>None while there is only the one hub that is connected.</summary>
    public virtual IDeviceAddressLookup? DeviceAddressLookup => null;

    /// <summary>None while the host has no say in it.</summary>
    public virtual IDeviceConnection? DeviceConnection => null;

    /// <summary>How many seconds a press lasts that asks for help.</summary>
    public float LongPressTime { get; set; } = DefaultLongPressTime;

    /// <summary>Sounds that speak are chosen by it.</summary>
    public CultureInfo CurrentCultureInfo
    {
        get;
        set
        {
            field = value;
            OnCultureInfoChanged?.Invoke(value);
        }
    } = DefaultCulture;

    /// <summary>Of the thumbnails that are saved with projects, in pixels.</summary>
    public Vector2 ThumbnailDimensions { get; set; } = new(1024, 768);

    /// <summary>Whether anybody answers when help is asked for.</summary>
    public bool HasHelpAssistent => OnHelpAssistanceRequest is not null;

    public void SendMessageToClient(MessageType messageType, string message) => OnZIBMessage?.Invoke(messageType, message);

    public void SetZoomAndPanLocks(bool lockZoom, bool lockPan)
    {
        CameraManager.Instance.LockZoom = lockZoom;
        CameraManager.Instance.LockPan = lockPan;
    }

    public void HelpAssistanceRequest(string helpId) => OnHelpAssistanceRequest?.Invoke(helpId);

    /// <param name="rightOperation">The block that now follows, or that no longer does; none for a lane that is made empty.</param>
    /// <param name="innerIndex">The lane of the left block, or −1 when the right one follows behind it.</param>
    public abstract void SignalSnappedToTheRightOfAnInstructionBlock(string leftOperation, string? rightOperation, bool connected, int innerIndex);

    /// <param name="reporter">The block that now gives the value; none when one was taken out.</param>
    public abstract void SignalSnappedToAParameter(string parameterOwner, string? reporter, bool connected, int parameterIndex);

    /// <summary>Tells the host of something after which the project can't stay open.</summary>
    public virtual void CriticalErrorOccurred(MessageType messageType, string errorMessage) => SendMessageToClient(messageType, errorMessage);

    public virtual void CanvasChangedState(string? compositeBlockId)
    {
    }

    public virtual void SignalSnapBlockMovedOrResized(IBlock block)
    {
    }

    public virtual void ResetBlockSnappability()
    {
    }
}
