namespace Mobbi;

/// <summary>
/// Base class for characters that fall. A character that is dragged near the floor walks; higher up, it hangs from the pointer, and falls
/// when it is released.
/// </summary>
public abstract class FallingCharacter : AnimatedCharacter
{
    /// <summary>Minimum speed of a drag at which the character turns in the direction of the drag, in units per second.</summary>
    const float MinSpeedToTurn = .5f;

    /// <summary>Acceleration of a falling character, in units per second squared.</summary>
    const float Gravity = 40;

    /// <summary>Timeout after which an unused trigger of the landing animation is reset, in seconds.</summary>
    const float LandTriggerTimeout = .3f;

    /// <summary>Y coordinate of the floor on which the character walks and lands, in world space.</summary>
    public float floorLevel;

    /// <summary>Minimum height above the floor at which a dragged character hangs instead of walking, in units.</summary>
    public float walkToHangHeight = .5f;

    /// <summary>Maximum walking speed of the character, in units per second.</summary>
    public float walkMaxSpeed = 2;

    /// <summary>
    /// Velocity of the character during a drag or a fall, in units per second. After the landing, Y is the speed of the impact.
    /// </summary>
    protected Vector3 bodyVelocity;

    /// <summary>Smoothing time with which the dragged character snaps to a peg and rotates, in seconds.</summary>
    protected float snapSmoothTime = .08f;

    /// <summary>State of the smoothed rotation during a drag or a fall, in degrees per second.</summary>
    protected float snapRotVelocity;

    /// <summary>Direction that the character faces on the floor: 1 is right, -1 is left.</summary>
    protected float dragDir = 1;

    /// <summary>Generation counter for the character's drags. A new drag starts a new generation, which ends a fall.</summary>
    protected readonly GenerationCounter dragGeneration = new();

    /// <summary>Whether the character is falling, or must fall as soon as its object is activated again.</summary>
    protected bool isFalling;

    Coroutine? fall;

    /// <summary>
    /// Snap hole with which the character attaches to pegs (<see cref="BaseSnapPeg"/>). Null if the character cannot be seated.
    /// </summary>
    public BaseSnapHole? SnapHole { get; set; }

    /// <summary>Peg to which the character is attached, or null.</summary>
    public BaseSnapPeg? Seat => SnapHole.AliveOrNull()?.AttachedPeg;

    /// <summary>
    /// Updates the animation of a character that is dragged and not near a peg. Near the floor, the character walks; higher up, it hangs.
    /// </summary>
    /// <param name="target">Position to which the character is dragged.</param>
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
    /// Returns the pose for this frame of a character that is dragged and not near a peg. Its rotation is smoothed, so the method must be
    /// called once per frame, after <see cref="AnimateFreeDrag"/>.
    /// </summary>
    /// <param name="target">Position to which the character is dragged.</param>
    /// <param name="hangingRotation">Rotation while hanging. On the floor, the character faces the direction of the drag.</param>
    protected (Vector3 Position, Quaternion Rotation) AdvanceFreeDrag(Vector3 target, Quaternion hangingRotation)
    {
        bool isWalking = IsNearFloor(target);
        var position = target with { Y = isWalking ? floorLevel : MathF.Max(target.Y, floorLevel) };
        var targetRotation = isWalking ? GetSideRotation(dragDir) : hangingRotation;
        return (position, RotateTowards(targetRotation, snapSmoothTime));
    }

    // Whether a character that is dragged to a position walks there instead of hanging.
    bool IsNearFloor(Vector3 position) => MathF.Max(position.Y, floorLevel) < floorLevel + walkToHangHeight;

    // Returns the smoothed rotation of a dragged or falling character in this frame.
    Quaternion RotateTowards(Quaternion target, float smoothTime) =>
        GeometryClasses.SmoothDampRotation(Transform.Rotation, target, ref snapRotVelocity, smoothTime);

    // Returns the rotation of a character that faces the left (-1) or right side (1) of the screen.
    protected static Quaternion GetSideRotation(float side) => Angle.Euler(0, side < 0 ? -90 : 90, 0);

    /// <summary>Makes the character fall to the floor.</summary>
    public virtual void Drop() => Restart(ref fall, Fall());

    /// <summary>Returns the target rotation of the character during a fall.</summary>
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
    /// Called when the character has landed after a fall. <see cref="bodyVelocity"/> still contains the velocity of the impact. Has no
    /// effect by default.
    /// </summary>
    public virtual void Land() { }

    /// <summary>Makes the character fall as soon as its object is activated again.</summary>
    internal void FallWhenActivated() => isFalling = true;

    /// <summary>Restarts a fall of the character that was interrupted when the object was deactivated.</summary>
    private protected void ResumeFall()
    {
        if (isFalling) Drop();
    }
}
