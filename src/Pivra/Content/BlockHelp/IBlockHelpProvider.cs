/*
 * Lets BlockHelpFormatter get a culture's block help without knowing where it is stored.
 */
using System.Globalization;

namespace Halix;

public interface IBlockHelpProvider
{
    HelpObject GetBlockHelp(CultureInfo culture);
}
