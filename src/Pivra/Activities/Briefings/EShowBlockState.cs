namespace Halix;

public enum EShowBlockState : byte
{
    Exited = 0,
    Entered = 1,
}
