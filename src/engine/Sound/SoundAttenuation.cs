using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>How a sound at a place reaches the ear, which is where the main camera is.</summary>
readonly record struct SoundAttenuation(float MinDistance, float MaxDistance, RollOff RollOff, float SpatialBlend, float Spread)
{
    /// <summary>A stage: all that the camera sees is near, and what waits at the sides grows quiet.</summary>
    public static readonly SoundAttenuation Stage = new(40, 160, RollOff.Inverse, 1, 0);

    /// <summary>Even what is far to the side is heard by both ears: tablets have two speakers a hand apart.</summary>
    const float MaxPan = .6f;

    /// <summary>How much of a named sound is left: all of it in the picture and just beside it, nothing a picture further on.</summary>
    /// <param name="position">None for one that comes from nowhere.</param>
    /// <param name="maker">Whose sound it is: it fades as that scene slides off the screen.</param>
    public static float Audibility(Vector3? position, Scene? maker)
    {
        const float Opening = .6f;
        const float Whole = 15;
        const float Gone = 40;
        float seen = MathF.Max(1 - MathF.Abs(maker?.SlideOffset ?? 0), 0);
        if (position is null || Camera.MainOf(maker) is not { } ear) return seen;
        var direction = ear.Transform.DirectionFromWorld(position.Value - ear.Transform.Position) / ear.Object.Scene.ToySize;
        float beside = new Vector2(direction.X, direction.Y).Length() - Opening * MathF.Max(0, direction.Z);
        return seen * Math.Clamp((Gone - beside) / (Gone - Whole), 0, 1);
    }

    /// <summary>Buttons lie on the screen: their places say nothing about the stage.</summary>
    public static bool IsInWorld([NotNullWhen(true)] Transform? target) => target is not null && target.Object.Get<UiRect>() is null;

    public (float Left, float Right) GainsAt(Vector3 position, Scene? maker)
    {
        if (SpatialBlend <= 0 || Camera.MainOf(maker) is not { } ear) return (1, 1);
        var direction = ear.Transform.DirectionFromWorld(position - ear.Transform.Position);
        float distance = direction.Length();
        float far = MathF.Max(MaxDistance, MinDistance + .01f);
        float level = distance <= MinDistance ? 1
            : RollOff == RollOff.Linear ? Math.Clamp((far - distance) / (far - MinDistance), 0, 1) : MinDistance / MathF.Min(distance, far);
        level = 1 + SpatialBlend * (level - 1);
        float side = distance < .01f ? 0 : MaxPan * SpatialBlend * (1 - Math.Clamp(Spread / 180, 0, 1)) * direction.X / distance;
        return (level * (1 - MathF.Max(0, side)), level * (1 + MathF.Min(0, side)));
    }
}
