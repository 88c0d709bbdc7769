namespace Toybox.Toys.Household;

/// <summary>The tilt of a rocking horse under a finger that goes to and fro. Make one for each drag.</summary>
/// <param name="angle">Degrees at which the drag begins; a finger that goes right adds to them.</param>
/// <example when="Rides and drives" seen="PlayHouse/Playroom">`FingerRocking`, `RockingClips`</example>
public sealed class FingerRocking(float angle, float min, float max)
{
    /// <summary>Degrees for a finger that goes as far as the picture is high.</summary>
    const float DegreesPerScreenHeight = 150;

    /// <summary>Heights of the picture that a finger goes back without meaning it.</summary>
    const float ReversalThreshold = .01f;

    float back;

    public float Angle { get; private set; } = angle;

    /// <summary>The way that the finger last went: 1 is right, -1 left, 0 none yet.</summary>
    public int Direction { get; set; }

    /// <summary>Goes along with a finger that has moved so many pixels to the right. True if that is a new direction.</summary>
    public bool Follow(float pixels)
    {
        float way = pixels / Screen.Height;
        Angle = Math.Clamp(Angle + way * DegreesPerScreenHeight, min, max);
        back = way * Direction > 0 ? 0 : back + way;
        if (MathF.Abs(back) < ReversalThreshold) return false;
        Direction = MathF.Sign(back);
        back = 0;
        return true;
    }
}
