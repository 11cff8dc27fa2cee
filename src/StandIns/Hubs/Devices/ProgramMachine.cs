namespace StandIns.Hubs.Devices;

/// <summary>The little machine on a hub that keeps numbered variables and shows canvases for the app's programs.</summary>
public sealed class ProgramMachine
{
    private readonly int[] variables = new int[256];
    private int observed;

    /// <summary>The strip that was started last.</summary>
    public int Status { get; set; }

    public int Canvas { get; set; }

    /// <summary>The value that the app has asked to hear of, in hundredths.</summary>
    internal int ObservedVariable => variables[observed];

    /// <param name="value">In hundredths.</param>
    public void SetVariable(byte address, int value) => variables[address] = value;

    internal void Observe(byte address) => observed = address;
}
