namespace Cardboard;

/// <summary>
/// Which canvas lies over which. Those that a camera draws are ordered among themselves, and all of them lie below
/// those over the screen, unless one says that it is among these.
/// </summary>
public static class CanvasOrder
{
    public const int Backdrop = -10;
    public const int Scene = 0;
    public const int PlayCanvas = 1;

    /// <summary>The frame around the screen while a block of the child's own is open.</summary>
    public const int BlockBorder = 2;

    public const int Palette = 3;
    public const int Toolbar = 5;
    public const int DropZone = 6;
    public const int BlockTransition = 7;
    public const int Editors = 8;

    /// <summary>What the connection dialog dims: the canvas, but not the ways out of it.</summary>
    public const int ConnectionShade = 9;

    /// <summary>The host's buttons and menus.</summary>
    public const int Panels = 10;

    public const int SidePanels = 12;

    /// <summary>Instructions and hints while they are pulled down.</summary>
    public const int PulledDown = 14;

    public const int Connection = 16;
    public const int HardwareDialog = 18;
    public const int Recorder = 19;
    public const int BigLibrary = 20;
    public const int GlobalBackButton = 21;
    public const int Tutorial = 25;

    /// <summary>Over the whole lobby, until its gate has opened.</summary>
    public const int Title = 28;

    public const int Dialog = 30;
    public const int LongPress = 40;
    public const int Loading = 50;
    public const int Services = 60;

    /// <summary>What the operating system would show.</summary>
    public const int System = 70;

    public const int Developers = 1000;
}
