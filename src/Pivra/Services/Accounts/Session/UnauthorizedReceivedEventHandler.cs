namespace Kivo.Accounts;

public delegate void UnauthorizedReceivedEventHandler();
