namespace Toybox;

/// <summary>How a sound at a place reaches the ear, which is where the main camera is.</summary>
readonly record struct SoundReach(float Near, float Far, RollOff RollOff, float Blend, float Spread)
{
    /// <summary>A stage: all that the camera sees is near, and what waits at the sides grows quiet.</summary>
    public static readonly SoundReach Stage = new(40, 160, RollOff.Natural, 1, 0);

    /// <summary>Even what is far to the side is heard by both ears: tablets have two speakers a hand apart.</summary>
    const float Widest = .6f;

    /// <summary>How much of a named sound is left so far from the ear: it dies away over the last quarter of the stage.</summary>
    public static float Earshot(Vector3 place) => Camera.Main is not { } ear ? 1
        : Math.Clamp(4 * (1 - Vector3.Distance(place, ear.Transform.Position) / Stage.Far), 0, 1);

    public (float Left, float Right) Of(Vector3 place)
    {
        if (Blend <= 0 || Camera.Main is not { } ear) return (1, 1);
        var way = ear.Transform.WayFromWorld(place - ear.Transform.Position);
        float distance = way.Length(), far = MathF.Max(Far, Near + .01f);
        float level = distance <= Near ? 1
            : RollOff == RollOff.Even ? Math.Clamp((far - distance) / (far - Near), 0, 1) : Near / MathF.Min(distance, far);
        level = 1 + Blend * (level - 1);
        float side = distance < .01f ? 0 : Widest * Blend * (1 - Math.Clamp(Spread / 180, 0, 1)) * way.X / distance;
        return (level * (1 - MathF.Max(0, side)), level * (1 + MathF.Min(0, side)));
    }
}
