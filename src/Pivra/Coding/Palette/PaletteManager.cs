using System.Numerics;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The strip of blocks at the bottom of the screen, from which programs are made.</summary>
public class PaletteManager : IManager
{
    private static readonly ClassWide<PaletteManager> Registered = new();

    public static PaletteManager Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <summary>The share of the screen's height that it covers.</summary>
    public virtual float PaletteHeightPct => 0;

    /// <summary>Where dropped blocks are thrown away.</summary>
    public virtual List<RectTransform> BlockDeletionArea => [];

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle) => Instance = this;

    public void TearDown()
    {
    }

    public virtual bool PointOverPalette(Vector2 screenPoint, Camera? camera) => false;
}
