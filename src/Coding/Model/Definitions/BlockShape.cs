namespace Programming;

public enum BlockShape
{
    Regular = 0,
    Start = 1,

    /// <summary>Nothing follows it.</summary>
    End = 2,

    /// <summary>A value made of two inputs, which stand on its left and right.</summary>
    BinaryInput = 3,

    RegularData = 4,
    Loop = 5,

    /// <summary>Two lanes, one below the other.</summary>
    Switch = 6,

    /// <summary>Nothing follows it.</summary>
    LoopForever = 7,

    /// <summary>One lane, in a frame that can change its colour.</summary>
    Context = 8,

    Comment = 9,
}
