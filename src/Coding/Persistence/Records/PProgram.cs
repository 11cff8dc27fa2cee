using Modules.Common.Json;
using Newtonsoft.Json;

namespace Programming.Persistence;

/// <summary>"program.json": what runs on the main canvas, and how the project starts.</summary>
public sealed class PProgram
{
    [JsonRequired]
    public PCanvas mainCanvas;

    /// <summary>Only in projects of the older layout, until they are upgraded: see <see cref="ProjectUpgrade"/>.</summary>
    public PPlayCanvas? playCanvas;

    /// <summary>Block types that run in a row to calibrate the model.</summary>
    [NoNullItems]
    public List<string>? calibration;

    /// <summary>Block types that run in a row before each start.</summary>
    [NoNullItems]
    public List<string>? initialization;

    /// <summary>Block types that run beside the program.</summary>
    [NoNullItems]
    public List<string>? backdrops;

    /// <summary>The canvases that are shown when the project opens.</summary>
    public List<CanvasType>? activeStartupCanvases;

    public bool autoPlayOnStartup;

    public PProgram()
        : this(new PCanvas(), null, null, null)
    {
    }

    /// <exception cref="ArgumentException">There is no canvas.</exception>
    public PProgram(PCanvas mainCanvas, List<string>? calibration, List<string>? initialization, List<string>? backdrops)
    {
        this.mainCanvas = mainCanvas ?? throw new ArgumentException("canvas");
        this.calibration = calibration;
        this.initialization = initialization;
        this.backdrops = backdrops;
    }

    /// <summary>Older files name one canvas in place of <see cref="activeStartupCanvases"/>. It is read but never written.</summary>
    public CanvasType preferredStartupCanvas { get; set; }

    public bool ShouldSerializepreferredStartupCanvas() => false;

    /// <summary>Gives an older file's choice the present form, in which it is written. A list that is there already holds.</summary>
    public void ConvertPreferredStartupCanvas()
    {
        activeStartupCanvases ??= preferredStartupCanvas switch
        {
            CanvasType.Undefined => null,
            CanvasType.Programming => [CanvasType.Programming, CanvasType.Palette],
            var canvas => [canvas],
        };
        preferredStartupCanvas = CanvasType.Undefined;
    }
}
