namespace StandIns.Services.Browser;

public abstract record Page(string Heading);
