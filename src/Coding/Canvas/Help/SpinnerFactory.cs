using System.Numerics;
using Modules.Common.Manager;
using Modules.Common.Platform;
using Pivra;

namespace Programming;

/// <summary>Lends out rings for long presses, and makes a new one only when all are in use.</summary>
public sealed class SpinnerFactory : Component, IManager
{
    private const float ScaleOnPhones = 2;

    private static readonly ClassWide<SpinnerFactory> Registered = new();

    private readonly List<LongPressSpinner> spinners = [];

    public static SpinnerFactory Instance => Registered.Value;

    [Authored]
    public Template LongPressSpinnerPrefab { get; set; } = null!;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <inheritdoc cref="LongPressSpinner.StartSpinner"/>
    public ILongPressSpinner StartLongPressSpinner(Vector2 centerScreenPosition, float longPressTime)
    {
        var spinner = spinners.Find(static spinner => !spinner.IsActive) ?? AddSpinner();
        spinner.StartSpinner(centerScreenPosition, longPressTime);
        return spinner;
    }

    public void CleanUpSpinners()
    {
        foreach (var spinner in spinners)
            spinner.StopAndReleaseSpinnerToPool();
    }

    private LongPressSpinner AddSpinner()
    {
        var spinner = World.Instantiate(LongPressSpinnerPrefab, Transform).GetComponent<LongPressSpinner>()!;
        spinner.Transform.LocalScale = new Vector3(PlatformUtil.PlatformSettings.IsPhone ? ScaleOnPhones : 1);
        spinners.Add(spinner);
        return spinner;
    }
}
