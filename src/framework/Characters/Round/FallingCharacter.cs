namespace Mobbi;

/// <summary>
/// Base class for characters that walk when dragged along the floor, hang from the pointer when lifted higher, and fall when released in
/// mid-air.
/// </summary>
public abstract class FallingCharacter : AnimatedCharacter
{
    /// <summary>Minimum drag speed for the character to turn in the drag direction, in units per second.</summary>
    const float MinSpeedToTurn = .5f;

    /// <summary>Gravitational acceleration of a falling character, in units per second squared.</summary>
    const float Gravity = 40;

    /// <summary>Time after which the animator trigger for landing is reset if it has not been consumed, in seconds.</summary>
    const float LandTriggerTimeout = .3f;

    /// <summary>Y coordinate of the floor that the character walks and lands on, in world space.</summary>
    public float floorLevel;

    /// <summary>Height above the floor from which a dragged character hangs instead of walking, in units.</summary>
    public float walkToHangHeight = .5f;

    /// <summary>Maximum walking speed, in units per second. During a drag, a speed multiplier for the walk animation instead.</summary>
    public float walkMaxSpeed = 2;

    /// <summary>
    /// Velocity of the character during a drag or fall, in units per second. After landing, Y holds the vertical velocity at impact.
    /// </summary>
    protected Vector3 bodyVelocity;

    /// <summary>Smoothing time for rotating a dragged character, in seconds. Doubled during a fall.</summary>
    protected float snapSmoothTime = .08f;

    /// <summary>Current angular velocity for smoothing the rotation during a drag or fall, in degrees per second.</summary>
    protected float snapRotVelocity;

    /// <summary>Direction that the character faces on the floor: 1 for right, -1 for left.</summary>
    protected float dragDir = 1;

    /// <summary>Generation counter for drags. Starting a new drag cancels the previous one and any fall.</summary>
    protected readonly GenerationCounter dragGeneration = new();

    /// <summary>Whether the character is falling, or will fall as soon as its object is reactivated.</summary>
    protected bool isFalling;

    Coroutine? fall;

    /// <summary>
    /// Point of the character that snaps onto pegs (<see cref="BaseSnapPeg"/>). Null if the character cannot be placed on pegs.
    /// </summary>
    public BaseSnapHole? SnapHole { get; set; }

    /// <summary>Peg that the character is on, or null.</summary>
    public BaseSnapPeg? Seat => SnapHole.AliveOrNull()?.AttachedPeg;

    /// <summary>Updates the animation of a dragged character that is not near a peg: it walks near the floor and hangs higher up.</summary>
    /// <param name="target">World position to which the character is dragged.</param>
    protected void AnimateFreeDrag(Vector3 target, Vector3 velocity)
    {
        bool isWalking = IsNearFloor(target);
        float speed = MathF.Abs(velocity.X);
        if (isWalking && speed > MinSpeedToTurn) dragDir = MathF.Sign(velocity.X);
        // Here, walkMaxSpeed is a factor for the speed of the steps, not a limit.
        CurrentWalkSpeed = isWalking ? speed * walkMaxSpeed : 0;
        IsInAir = !isWalking;
    }

    /// <summary>
    /// Returns the current pose of a dragged character that is not near a peg, with a smoothed rotation. Must be called once per frame,
    /// after <see cref="AnimateFreeDrag"/>.
    /// </summary>
    /// <param name="target">World position to which the character is dragged.</param>
    /// <param name="hangingRotation">Rotation while hanging. On the floor, the character faces the drag direction.</param>
    protected (Vector3 Position, Quaternion Rotation) AdvanceFreeDrag(Vector3 target, Quaternion hangingRotation)
    {
        var targetRotation = IsNearFloor(target) ? GetSideRotation(dragDir) : hangingRotation;
        return (KeepOnFloor(target), RotateTowards(targetRotation, snapSmoothTime));
    }

    /// <summary>Returns the position to which the character can be dragged: on the floor, or hanging high enough above it.</summary>
    internal Vector3 KeepOnFloor(Vector3 target) => IsNearFloor(target) ? target with { Y = floorLevel } : target;

    // Whether a character that is dragged to a position walks there instead of hanging.
    bool IsNearFloor(Vector3 position) => MathF.Max(position.Y, floorLevel) < floorLevel + walkToHangHeight;

    // Returns the smoothed rotation of a dragged or falling character in this frame.
    Quaternion RotateTowards(Quaternion target, float smoothTime) =>
        GeometryClasses.SmoothDampRotation(Transform.Rotation, target, ref snapRotVelocity, smoothTime);

    // Returns the rotation of a character that faces the left (-1) or right side (1) of the screen.
    protected static Quaternion GetSideRotation(float side) => Angle.Euler(0, side < 0 ? -90 : 90, 0);

    /// <summary>Makes the character fall to the floor.</summary>
    public virtual void Drop() => Restart(ref fall, Fall());

    /// <summary>Returns the rotation that the character adopts during a fall. By default, a side view.</summary>
    public virtual Quaternion GetDropRotation() => GetSideRotation(dragDir);

    IEnumerator<Wait> Fall()
    {
        var latestDrag = dragGeneration.Current;
        var landingRotation = GetDropRotation();
        float verticalVelocity = 0;
        isFalling = true;
        IsInAir = true;
        while (latestDrag.IsCurrent && Seat is null && Transform.Position.Y > floorLevel)
        {
            verticalVelocity -= Gravity * Time.Delta;
            float height = MathF.Max(Transform.Position.Y + verticalVelocity * Time.Delta, floorLevel);
            Transform.SetPose(Transform.Position with { Y = height }, RotateTowards(landingRotation, smoothTime: 2 * snapSmoothTime));
            yield return Wait.NextFrame;
        }
        if (!latestDrag.IsCurrent) yield break;
        isFalling = false;
        IsInAir = false;
        if (Seat is null) FinishFall(landingRotation, verticalVelocity);
    }

    void FinishFall(Quaternion rotation, float verticalVelocity)
    {
        SetTriggerBriefly(landHash, LandTriggerTimeout);
        Transform.Rotation = rotation;
        bodyVelocity.Y = verticalVelocity;
        Land();
    }

    /// <summary>
    /// Called when the character has landed after a fall. <see cref="bodyVelocity"/> still holds the impact velocity. Does nothing by
    /// default.
    /// </summary>
    public virtual void Land() { }

    /// <summary>Makes the character fall as soon as its object is reactivated.</summary>
    internal void FallWhenActivated() => isFalling = true;

    /// <summary>Restarts a fall that was interrupted by deactivating the character's object.</summary>
    private protected void ResumeFall()
    {
        if (isFalling) Drop();
    }
}
