/*
 * Holds one startup flag as a data asset, false by default.
 */
namespace Halix;

public sealed class AndroidConfiguration : DataAsset
{
    public bool askPermisionsAtStartup;
}
