namespace Programming;

/// <summary>Shows how long a press has still to be held.</summary>
public interface ILongPressSpinner
{
    void StopAndReleaseSpinnerToPool();
}
