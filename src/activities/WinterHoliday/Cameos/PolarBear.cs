namespace Mobbi.WinterHoliday;

/// <summary>
/// Component for a polar bear that crosses the screen from time to time. On its way, it stops to look at the player. A tap makes it skip,
/// or ends its stop.
/// </summary>
public sealed class PolarBear : ScreenCrosser2022, IPointerDown
{
    /// <summary>Maximum duration of the polar bear's stop, in seconds.</summary>
    const float MaxStayTime = 8;

    /// <summary>Maximum distance from <see cref="arrivePoint"/> at which the bear stops, in units.</summary>
    const float MaxStopDeviation = 1.6f;

    /// <summary>How long the polar bear looks at the player, in seconds.</summary>
    const float LookTime = 2.8f;

    /// <summary>Point near which the polar bear stops.</summary>
    public Transform arrivePoint = null!;

    public Animator animator = null!;

    /// <summary>Particle system of the snow puffs under the bear's feet.</summary>
    public ParticleSystem pSystemJump = null!;

    public float walkMaxSpeed = 1.4f;

    /// <summary>
    /// Whether the polar bear has stopped to look at the player. Remains true if the bear moves on by itself, until it is tapped or has
    /// left.
    /// </summary>
    public bool IsWaiting { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        oneShotAudio!.PlayOneShot(GameRandom.Pick(tapClips));
        if (IsWaiting) IsWaiting = false;
        else
        {
            animator.SetTrigger("TapReact");
            pSystemJump.Play();
        }
    }

    /// <summary>Has no effect, because the polar bear already reacts when it is pressed.</summary>
    protected override void HandleTap() { }

    protected override IEnumerator<Wait> Cross(Vector3 start, Vector3 end)
    {
        var gaze = this.Require<ProceduralAnimation>();
        IsWaiting = false;
        gaze.LookTarget = null;
        float stopOffset = GameRandom.Range(-MaxStopDeviation, MaxStopDeviation);
        yield return Wait.For(WalkTowards(arrivePoint.Position.Add(x: stopOffset)));
        gaze.LookTarget = Camera.GetCameraOf(this).Transform;
        After(LookTime, () => gaze.LookTarget = null);
        IsWaiting = true;
        yield return Wait.While(() => IsWaiting, timeout: MaxStayTime);
        gaze.LookTarget = null;
        yield return Wait.For(WalkTowards(end));
        IsWaiting = false;
        Leave();
    }

    IEnumerator<Wait> WalkTowards(Vector3 target)
    {
        var direction = (target - Transform.Position).With(y: 0).Normalized();
        Transform.Rotation = Angle.LookRotation(direction);
        while (Vector3.Dot(direction, target - Transform.Position) > 0)
        {
            // The bear stands still while it skips.
            bool isSkipping = animator.IsInState("Skip");
            animator.SetFloat("walkSpeed", isSkipping ? 0 : walkMaxSpeed);
            if (!isSkipping) Transform.Position += direction * (walkMaxSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
        animator.SetFloat("walkSpeed", 0);
    }
}
