/*
 * Adds camel case naming to its base resolver: UserName is written as userName.
 */
using Newtonsoft.Json.Serialization;

namespace Kivo.Core;

public sealed class PrivateSetterCamelCasePropertyNamesContractResolver : PrivateSettersContractResolver
{
    public PrivateSetterCamelCasePropertyNamesContractResolver() => NamingStrategy = new CamelCaseNamingStrategy();
}
