namespace Engine.Web;

/// <summary>Answers web requests, off the main thread. An exception stands for a host that can't be reached.</summary>
public delegate Task<WebAnswer> WebHost(WebCall call);
