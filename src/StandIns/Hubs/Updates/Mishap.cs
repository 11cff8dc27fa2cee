namespace StandIns.Hubs.Updates;

/// <summary>What can befall a hub in the middle of an update.</summary>
public enum Mishap
{
    /// <summary>The message is lost, and the connection with it.</summary>
    CutLink,

    /// <summary>The message is lost, and the hub takes no other for as long as the connection lasts.</summary>
    Stall,

    /// <summary>The hub says no at its next chance. To a piece of an image it can't: it stores that wrongly.</summary>
    Refuse,
}
