using Kivo.Logger;
using Programming.Persistence;

namespace Programming;

/// <summary>What is shown when a project opens. Programs say it in an older form, in the present one, in both or not at all.</summary>
internal static class StartupCanvases
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(StartupCanvases));

    private static readonly string[] BothForms =
    [
        "Warning: This program json uses both the old and the new startup canvas formats.",
        "THe obsolete preferredStartupCanvas variable should be removed in favor for activeStartupCanvases",
        "The ZIB will automatically remove the obsolete preferredStartupCanvas value, just make a minor change via the programming canvas to initiate saving of program.",
    ];

    private static readonly string[] Advice =
    [
        "Use the new format \"activeStartupCanvases\" = :[\"Play\", \"Programming\", \"Palette\"]",
        "for defining which canvas types should be active on startup.",
        "The program will automatically be converted to new format upon saving, just make a minor change via the programming canvas to initiate saving of program.",
    ];

    /// <summary>Leaves the program in the present form, and warns the host where it wasn't.</summary>
    public static List<CanvasType> Settle(PProgram program)
    {
        switch (HasList: program.activeStartupCanvases is not null, HasOldForm: program.preferredStartupCanvas != CanvasType.Undefined)
        {
            case (true, true):
                Warn(BothForms);
                break;
            case (false, true):
                Warn(["Warning: This program json uses the old preferredStartupCanvas.", .. Advice]);
                break;
            case (false, false):
                Warn(["Warning: This program json uses neither then activeStartupCanvas or the old preferredStartupCanvas.", .. Advice]);
                break;
        }

        program.ConvertPreferredStartupCanvas();
        var types = program.activeStartupCanvases ??= [CanvasType.Programming, CanvasType.Palette];
        if (types.Contains(CanvasType.Undefined))
            Warn(["Warning: Undefined is no canvas to start with, and is skipped in activeStartupCanvases."]);
        return types.FindAll(type => type != CanvasType.Undefined);
    }

    private static void Warn(string[] lines)
    {
        Logger.Warn(lines[0]);
        ZIBInterface.Instance?.SendMessageToClient(MessageType.Warning, string.Join(Environment.NewLine, lines));
    }
}
