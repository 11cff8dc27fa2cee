namespace Halix;

/// <summary>The boxes of bricks that some models need besides the kit. The names are parts of preference and text keys.</summary>
public enum BoxSetType
{
    Unknown = 0,
    Zephyrail_58163 = 1,
    Brennic_FrostHauler_81465 = 2,
    Quellith_GaleWyrm_62917 = 3,
}
