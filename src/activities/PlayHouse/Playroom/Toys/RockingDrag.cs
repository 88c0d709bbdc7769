namespace Mobbi.PlayHouse;

/// <summary>
/// Drag gesture for rocking the <see cref="PlayroomRockingHorse"/>. Counts the changes of direction to detect wild rocking.
/// </summary>
/// <param name="startTilt">Initial tilt of the horse, in degrees.</param>
sealed class RockingDrag(float startTilt)
{
    /// <summary>Number of direction changes without a pause that count as wild rocking.</summary>
    const int WildReversalCount = 5;

    /// <summary>Time without movement after which the count of direction changes is reset, in seconds.</summary>
    const float MaxRestSeconds = .3f;

    readonly AngleDrag tilt = new(startTilt, PlayroomRockingHorse.MaxBackAngle, PlayroomRockingHorse.MaxForwardAngle);
    int reversalCount;
    float restSeconds;

    /// <summary>Current tilt of the rocking horse, in degrees.</summary>
    public float Tilt => tilt.Angle;

    /// <summary>Current drag direction: 1 for right, -1 for left, 0 if the pointer has not moved yet or is resting.</summary>
    public int Direction => tilt.Direction;

    /// <summary>Whether the last movement changed the drag direction.</summary>
    public bool HasReversed { get; private set; }

    public bool IsWild => reversalCount >= WildReversalCount;

    /// <summary>Tilts the horse to follow a pointer movement.</summary>
    /// <param name="pixels">Horizontal pointer movement since the last frame, in pixels. Positive to the right.</param>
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
