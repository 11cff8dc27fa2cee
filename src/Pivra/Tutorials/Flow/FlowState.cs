namespace Halix;

/// <summary>The stations of an activity, in the order in which the child passes them.</summary>
public enum FlowState
{
    BuildingInstructions = 0,
    Checklist = 1,
    Connection = 2,
    SpecialSetup = 3,
    Tutorial = 4,

    /// <summary>Free programming: the flow rests here, and no object serves it.</summary>
    Activity = 5,
}
