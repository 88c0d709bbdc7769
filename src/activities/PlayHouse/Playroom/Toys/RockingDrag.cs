namespace Mobbi.PlayHouse;

/// <summary>
/// Drag gesture that rocks the <see cref="PlayroomRockingHorse"/>. Counts the changes of direction, to detect wild rocking.
/// </summary>
/// <param name="startTilt">Tilt of the horse at the beginning of the drag, in degrees.</param>
sealed class RockingDrag(float startTilt)
{
    /// <summary>Number of changes of direction without a pause after which the rocking counts as wild.</summary>
    const int WildReversalCount = 5;

    /// <summary>Time without movement after which the count of direction changes restarts, in seconds.</summary>
    const float MaxRestSeconds = .3f;

    readonly AngleDrag tilt = new(startTilt, PlayroomRockingHorse.MaxBackAngle, PlayroomRockingHorse.MaxForwardAngle);
    int reversalCount;
    float restSeconds;

    /// <summary>Current tilt of the rocking horse, in degrees.</summary>
    public float Tilt => tilt.Angle;

    /// <summary>Current direction of the drag: 1 for right, -1 for left, 0 if the pointer has not moved yet or is resting.</summary>
    public int Direction => tilt.Direction;

    /// <summary>Whether the last movement has changed the direction of the drag.</summary>
    public bool HasReversed { get; private set; }

    public bool IsWild => reversalCount >= WildReversalCount;

    /// <summary>Tilts the horse according to the movement of the pointer.</summary>
    /// <param name="pixels">Horizontal movement of the pointer since the last frame, in pixels. Positive to the right.</param>
    public void Move(float pixels)
    {
        HasReversed = tilt.MoveAndCheckReversal(pixels);
        if (HasReversed)
        {
            reversalCount++;
            restSeconds = 0;
        }
        else if (pixels == 0) Rest();
    }

    void Rest()
    {
        restSeconds += Time.Delta;
        if (restSeconds <= MaxRestSeconds) return;
        tilt.Direction = 0;
        reversalCount = 0;
    }
}
