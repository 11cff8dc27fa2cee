namespace Programming;

/// <summary>The host's say in the palette.</summary>
public interface IPaletteHandler
{
    void CloseCompositeBlockDropZonePreview(bool immediate);

    /// <summary>They make what is shown over a marked block, from its type, and over a tab that holds one, from its name.</summary>
    void SetMarkingFactories(Func<string, RectTransform>? blockMarkingFactory, Func<string, RectTransform>? tabMarkingFactory);

    void UpdateMarkingState(string blockTypeName, bool marked);

    void RemoveAllMarkings();

    bool EmptyTabsHidden { get; set; }

    /// <summary>How many pixels a block is dragged upwards before it comes out of the palette.</summary>
    int BlockInstantiateDragThreshold { get; set; }

    bool SkipPostFilterSorting { get; set; }

    /// <summary>The share of the screen's height that the palette covers.</summary>
    float GetNormalisedPaletteHeight();

    void SetPaletteViewLevel(PaletteLevel newPaletteLevel);
}
