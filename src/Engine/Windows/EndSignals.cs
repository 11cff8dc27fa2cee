using System.Runtime.InteropServices;

namespace Engine.Windows;

/// <summary>Notes a logout, a shutdown or Ctrl+C, at which the runtime would end the program before anything is saved.</summary>
internal sealed class EndSignals : IDisposable
{
    private readonly PosixSignalRegistration[] registrations;
    private volatile bool hasArrived;

    public EndSignals() =>
        registrations = Array.ConvertAll([PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, Note));

    public bool HasArrived => hasArrived;

    public void Dispose() => Array.ForEach(registrations, registration => registration.Dispose());

    private void Note(PosixSignalContext context)
    {
        // A logout may send several signals in a row. Only another Ctrl+C is let through, to end a program that hangs.
        context.Cancel = !hasArrived || context.Signal != PosixSignal.SIGINT;
        hasArrived = true;
    }
}
