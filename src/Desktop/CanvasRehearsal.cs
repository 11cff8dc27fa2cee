using System.Collections;
using Engine.Objects;
using Halix;
using Pivra.Connection;
using Programming;
using Programming.Persistence;

namespace Desktop;

/// <summary>
/// Does once, behind the loading screen of the first canvas, what a tap on it will do: the first time takes several times as
/// long as those after it.
/// </summary>
internal static class CanvasRehearsal
{
    /// <summary>Enough to meet most of what they consist of.</summary>
    private const int LibraryBlocks = 4;

    public static IEnumerator Run(World world)
    {
        while (SceneChanger.Instance is not { IsChanging: true } || ZIBHub.Instance is not { IsZIBInitialized: true })
            yield return null;

        var hubs = world.FindComponent<HardwareDialogFactory>()?.HardwareDialogTemplate;
        List<Template?> dialogs = [hubs, hubs?.GetComponent<HardwareDialog>(world)?.DeviceViewTemplate, world.Resources.Load<Template>("Audio/AudioRecordingDialog")];
        if (AdornerViewFactory.Instance is { } editors)
        {
            dialogs.Add(editors.Templates.Slider);
            OpenNumberPad(editors, world);
        }

        foreach (var dialog in dialogs.OfType<Template>())
            world.Rehearse(dialog);

        BuildStripsOfLibraryBlocks();

        // The first sound takes the library's ways to its files.
        ConfigurableAudioBank.Instance?.GetAudioClip(0);
    }

    /// <summary>It closes before the frame is drawn.</summary>
    private static void OpenNumberPad(AdornerViewFactory editors, World world)
    {
        var board = editors.CreateAdornerView(
            onUpdatedValueCallback: null, onUpdatedTemporaryValueCallback: null, initialValue: 1, ParameterValueType.Number, ValueFlavour.Plain,
            [AdornerViewFactory.AdornerViewType.NumberPad], usePaging: true);
        var middle = board.AdornerCanvas.PixelRect.Center;
        board.ShowInitialAdorner(blockView: null, [new AdornerPanInformation(middle, AdornerPosition.Bottom), new AdornerPanInformation(middle, AdornerPosition.Right)]);
        board.Close();
    }

    /// <summary>As a program does that comes to such a block.</summary>
    private static void BuildStripsOfLibraryBlocks()
    {
        foreach (var block in BlockDefinitionManager.Instance.BlockDefinitionMetadataViews.OfType<LibraryBlockDefinition>().Take(LibraryBlocks))
        {
            if (block.BlockDefinition is ICompositeBlockDefinition { SerializableBlockDefinition.canvas: { } canvas })
                ValueFlavourUpdater.SettleUnseen(ProjectDeserializer.InstanceForVisibleCanvas.CreateSequences(canvas));
        }
    }
}
