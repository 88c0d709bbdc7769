namespace Mobbi.WinterHoliday;

/// <summary>
/// Polar bear that crosses the screen from time to time and stops on its way to look at the player. A tap makes it skip, or ends its stop.
/// </summary>
public sealed class PolarBear : ScreenCrosser2022, IPointerDown
{
    /// <summary>Maximum duration of the polar bear's stop, in seconds.</summary>
    const float MaxStayTime = 8;

    /// <summary>Maximum distance between the bear's stopping point and <see cref="arrivePoint"/>, in units.</summary>
    const float MaxStopDeviation = 1.6f;

    /// <summary>How long the polar bear looks at the player, in seconds.</summary>
    const float LookTime = 2.8f;

    /// <summary>Approximate stopping point of the polar bear.</summary>
    public Transform arrivePoint = null!;

    public Animator animator = null!;

    /// <summary>Particle system for the snow puffs under the bear's feet.</summary>
    public ParticleSystem pSystemJump = null!;

    public float walkMaxSpeed = 1.4f;

    /// <summary>
    /// Whether the polar bear has stopped to look at the player. If the bear moves on by itself, this stays true until it is tapped or has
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

    /// <summary>No-op, because the polar bear already reacts on pointer down.</summary>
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
