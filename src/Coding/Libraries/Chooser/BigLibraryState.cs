namespace Programming;

public enum BigLibraryState
{
    Opening = 0,
    Opened = 1,
    Closing = 2,
    Closed = 3,
}
