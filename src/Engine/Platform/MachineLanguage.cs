using System.Globalization;

namespace Engine.Platform;

/// <summary>The language that the user has chosen for the whole machine.</summary>
public static class MachineLanguage
{
    /// <summary>The first that says anything counts. To the runtime an empty one would say "none".</summary>
    private static readonly string[] Variables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>Without a variant such as the "valencia" of "ca_ES@valencia". A machine without a language of its own counts as English.</summary>
    /// <param name="environment">Gives a variable's value, or null.</param>
    public static CultureInfo Read(Func<string, string?> environment)
    {
        var locale = Variables.Select(environment).FirstOrDefault(value => !string.IsNullOrEmpty(value));
        var name = locale?.Split('.', '@')[0].Replace('_', '-') ?? CultureInfo.CurrentUICulture.Name;
        try
        {
            return CultureInfo.GetCultureInfo(name is "" or "C" or "POSIX" ? "en-US" : name);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.GetCultureInfo("en-US");
        }
    }
}
