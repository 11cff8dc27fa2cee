/*
 * Gives the program one static entry to a ValueFlavourUpdater bound to the real snap block world.
 * Initialize has to run before the other members are used; after that the two mark methods note
 * what has changed, and UpdateFlavours hands the notes to the updater for recalculation. Marks
 * that come with no world, or with another world than RealWorld, are dropped.
 */
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>The flavours on the canvas that is edited. Blocks of other worlds get none.</summary>
public sealed class ValueFlavourManager : IManager
{
    private static readonly ClassWide<ValueFlavourManager> Registered = new();

    public static ValueFlavourManager Instance => Registered.Value;

    public ISnapBlockWorld RealWorld { get; private set; } = null!;

    public ValueFlavourUpdater Updater { get; private set; } = null!;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SnapSystemFacade)];

    public static void MarkInputAsDirty(IParameter parameter, ISnapBlockWorld? world)
    {
        if (Concerns(world))
            Instance.Updater.MarkInputAsDirty(parameter);
    }

    public static void MarkOutputAsDirty(IBlock block, ISnapBlockWorld? world)
    {
        if (Concerns(world))
            Instance.Updater.MarkOutputAsDirty(block);
    }

    public void Initialize(IManagerBundle bundle)
    {
        RealWorld = SnapSystemFacade.RealSnapBlockWorld;
        Updater = new ValueFlavourUpdater(RealWorld);
        // Registered last, so that Instance doesn't yield this manager before its updater exists.
        Registered.Value = this;
    }

    public void TearDown() => Updater = null!;

    public ValueFlavour CalculateValueFlavour(IParameter parameter) => Updater.CalculateValueFlavour(parameter);

    public ValueFlavour CalculateOutputValueFlavour(IDataBlock block) => Updater.CalculateOutputValueFlavour(block);

    public void UpdateFlavours() => Updater.UpdateFlavours();

    /// <summary>
    /// Also false without a registered manager and after TearDown, so a late mark is ignored
    /// instead of throwing.
    /// </summary>
    private static bool Concerns(ISnapBlockWorld? world) => world is not null && Instance is { Updater: not null } manager && manager.RealWorld == world;
}
