namespace Mobbi.PlayHouse;

/// <summary>Drag with which the player rocks the <see cref="PlayroomRockingHorse"/>. It counts how often the direction changes.</summary>
/// <param name="startTilt">Tilt of the horse at the beginning of the drag, in degrees.</param>
sealed class RockingDrag(float startTilt)
{
    /// <summary>Number of changes of direction without a rest that count as wild.</summary>
    const int WildReversalCount = 5;

    /// <summary>Time without movement after which the count of direction changes restarts, in seconds.</summary>
    const float MaxRestSeconds = .3f;

    readonly AngleDrag tilt = new(startTilt, PlayroomRockingHorse.MaxBackAngle, PlayroomRockingHorse.MaxForwardAngle);
    int reversalCount;
    float restSeconds;

    /// <summary>Current tilt of the horse, in degrees.</summary>
    public float Tilt => tilt.Angle;

    /// <summary>Direction in which the player drags: 1 for right, -1 for left, or 0 before the finger has moved.</summary>
    public int Direction => tilt.Direction;

    public bool IsWild => reversalCount >= WildReversalCount;

    /// <summary>Tilts the horse by the finger's movement in this frame. Returns whether the direction has changed.</summary>
    /// <param name="pixels">Distance that the finger has moved to the right, in pixels.</param>
    public bool MoveAndCheckReversal(float pixels)
    {
        if (tilt.MoveAndCheckReversal(pixels))
        {
            reversalCount++;
            restSeconds = 0;
            return true;
        }
        if (pixels == 0) Rest();
        return false;
    }

    void Rest()
    {
        restSeconds += Time.Delta;
        if (restSeconds <= MaxRestSeconds) return;
        tilt.Direction = 0;
        reversalCount = 0;
    }
}
