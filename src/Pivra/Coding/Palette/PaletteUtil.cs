/*
 * Helps the palette with level filters and with composite block definitions, which it hands on to
 * the canvas handler or the undo listener. It keeps no state of its own beyond the logger.
 */
using Kivo.Logger;
using Programming.Persistence;

namespace Programming;

public static class PaletteUtil
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(PaletteUtil));

    /// <summary>The level itself; without filter when there is no such level.</summary>
    public static PaletteLevel ConvertPaletteLevelToInteger(PaletteLevel level)
    {
        // An enum variable can hold a number that no member has, for instance after a cast; such a
        // level is logged and becomes LevelNotSet.
        if (Enum.IsDefined(level))
            return level;

        Logger.Error("Trying to set palette filter level to an invalid value: " + level + " disable filter for palette");
        return PaletteLevel.LevelNotSet;
    }

    /// <returns>The block's place in the palette; none when the open tab doesn't show it.</returns>
    public static BlockPaletteView? AddNewBlockToPalette(PCompositeBlockDefinition serializedDefinition)
    {
        CanvasHandler.Instance.UpdateCompositeBlockDefinition(serializedDefinition);
        return null;
    }

    public static void DeleteBlockWithAnimation(BlockPaletteView blockPaletteView, bool registerUndoEvent, Action? deletionComplete)
    {
    }

    public static void AddBlockDefinitionDeletedToUndo(ICompositeBlockDefinition compositeBlockDefinition)
    {
        var record = compositeBlockDefinition.SerializableBlockDefinition;
        // A block without an audio bank is recorded with null audio info; otherwise the bank's
        // default sound goes into the undo event with the record.
        var bank = record.compositeBlockAudioBank;
        UndoRedoListener.Instance.AddUndoEvent(new UndoEvent(new CompositeBlockUndoEventData(record, bank?.GetAudioInfo(bank.DefaultSoundIndex)), isUndo: true));
    }
}
