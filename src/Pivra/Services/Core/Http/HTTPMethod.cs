namespace Kivo.Core.Network;

public enum HTTPMethod
{
    GET,
    POST,
    DELETE,
    CREATE,
    HEAD,
    PUT,
}
