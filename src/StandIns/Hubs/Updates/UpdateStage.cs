namespace StandIns.Hubs.Updates;

public enum UpdateStage
{
    None,

    /// <summary>The boot loader runs, and nobody brings it anything.</summary>
    Waiting,
    Erasing,
    Loading,

    /// <summary>A sound image has come. The hub runs it after its next start.</summary>
    Loaded,
}
