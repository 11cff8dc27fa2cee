namespace Modules.Common.Versioning;

/// <summary>Arguments as the build gets them: "-name value" or "-name".</summary>
public interface ICommandLineParser
{
    bool ContainsArgument(string argument);

    /// <summary>The word after the argument.</summary>
    T GetArgumentValue<T>(string argument);

    Version GetVersionOrDefault(string command, Version defaultVersion);
}
