namespace Kivo.Core.Configuration;

public sealed class ConfigurationParsingException(string message) : Exception(message);
