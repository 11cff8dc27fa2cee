namespace Engine.Platform;

/// <summary>
/// The engine's own class in the device's runtime, through which native helpers are given the application. Away from a
/// real device, player, activity and application are one.
/// </summary>
internal sealed class Player
{
    public Player CurrentActivity => this;

    public Player GetApplication() => this;

    public string GetPackageName() => "app";

    /// <param name="intent">A stand-in for one, which knows by its method "Start" what it opens.</param>
    public void StartActivity(object intent) => new NativeObject(intent).Call("Start");
}
