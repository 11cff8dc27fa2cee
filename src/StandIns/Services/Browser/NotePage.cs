using Cardboard;

namespace StandIns.Services.Browser;

/// <summary>Something to read, and one button.</summary>
/// <param name="UserId">Whose avatar it shows in place of its sign, if anybody's.</param>
public sealed record NotePage(Sign Sign, string Heading, string Text, string Button, Action Press, string? UserId = null) : Page(Heading);
