namespace Mobbi;

/// <summary>Global speed multiplier for parallax scrolling.</summary>
public static class ParallaxingSpeed
{
    static ParallaxingSpeed() => World.Ended += () => SceneMultiplier = 1;

    /// <summary>Default speed multiplier for each <see cref="ParallaxingController"/>. 0 stops the scrolling.</summary>
    public static float SceneMultiplier { get; set; } = 1;
}
