namespace Mobbi.SpaceExplorers;

/// <summary>The play set of a journey to another planet.</summary>
public static class SpaceExplorersSet
{
    /// <summary>The menu opens it by this name.</summary>
    public const string SceneName = "SpaceExplorers";

    public static void Register()
    {
        SpaceSounds.Book.Install();
        PlaySet.Register(SceneName, static () => new SpaceScene(),
            ("Launch", static () => new LaunchScene(), null),
            ("Flight", static () => new FlightScene(), null),
            ("Junk", static () => new JunkScene(), null));
    }
}
