namespace Programming;

/// <summary>A library whose items are chosen on the full screen.</summary>
public interface IBigLib
{
    IReadOnlyList<IBigLibCategory> Categories { get; }
}
