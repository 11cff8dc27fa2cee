namespace StandIns.Services.Social;

internal sealed class Friendships : List<Friendship>;
