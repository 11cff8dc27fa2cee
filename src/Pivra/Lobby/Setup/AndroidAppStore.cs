namespace Halix;

public enum AndroidAppStore
{
    Development = 0,
    GooglePlay = 1,
    Amazon = 2,
    TenCent = 3,
}
