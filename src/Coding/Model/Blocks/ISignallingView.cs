namespace Programming;

/// <summary>A block's view whose background can signal something by its colour.</summary>
internal interface ISignallingView
{
    void SetSignalColor(Color color);

    void ResetSignalColor();
}
