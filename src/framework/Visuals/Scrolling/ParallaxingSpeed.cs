namespace Mobbi;

/// <summary>Speed factor for the scrolling scenery of all scenes.</summary>
public static class ParallaxingSpeed
{
    static ParallaxingSpeed() => World.Ended += () => SceneMultiplier = 1;

    /// <summary>Default speed factor of <see cref="ParallaxingController"/>. 0 stops the scenery.</summary>
    public static float SceneMultiplier { get; set; } = 1;
}
