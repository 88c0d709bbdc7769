namespace Mobbi;

/// <summary>One speed for all that scrolls by.</summary>
public static class ParallaxingSpeed
{
    static ParallaxingSpeed() => World.Ended += () => SceneMultiplier = 1;

    /// <summary>0 stops everything.</summary>
    public static float SceneMultiplier { get; set; } = 1;
}
