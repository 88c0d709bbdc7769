namespace Mobbi.WinterHoliday;

/// <summary>A polar bear ambles in, stops to look at the child, and goes on. A tap makes it skip, or sends it on its way.</summary>
public sealed class PolarBear : ScreenCrosser2022, IPointerDown
{
    /// <summary>Seconds that it stays if nobody sends it off, and how far from its usual place it may stop.⧉2</summary>
    const float MaxStayTime = 8;
    const float MaxStopDeviation = 1.6f;

    /// <summary>Seconds that it looks at the child.</summary>
    const float LookTime = 2.8f;

    public Transform arrivePoint = null!;

    public Animator animator = null!;

    /// <summary>Puffs of snow under its feet.</summary>
    public ParticleSystem pSystemJump = null!;

    public float walkMaxSpeed = 1.4f;

    /// <summary>It stands in the view.</summary>
    public bool IsWaiting { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        oneShotAudio!.PlayOneShot(Chance.Pick(tapClips));
        if (IsWaiting) IsWaiting = false;
        else
        {
            animator.SetTrigger("TapReact");
            pSystemJump.Play();
        }
    }

    /// <summary>The press has answered already.</summary>
    protected override void HandleTap() { }

    protected override IEnumerator<Wait> Cross(Vector3 start, Vector3 end)
    {
        var head = this.Require<ProceduralAnimation>();
        IsWaiting = false;
        head.LookTarget = null;
        yield return Wait.For(Amble(arrivePoint.Position.Add(x: Chance.Range(-MaxStopDeviation, MaxStopDeviation))));
        head.LookTarget = Camera.For(this).Transform;
        After(LookTime, () => head.LookTarget = null);
        IsWaiting = true;
        yield return Wait.While(() => IsWaiting, atMost: MaxStayTime);
        head.LookTarget = null;
        yield return Wait.For(Amble(end));
        IsWaiting = false;
        Leave();
    }

    IEnumerator<Wait> Amble(Vector3 target)
    {
        var direction = (target - Transform.Position).With(y: 0).Normalized();
        Transform.Rotation = Angle.LookRotation(direction);
        while (Vector3.Dot(direction, target - Transform.Position) > 0)
        {
            // It does not slide along while it skips.
            bool isSkipping = animator.IsInState("Skip");
            animator.SetFloat("walkSpeed", isSkipping ? 0 : walkMaxSpeed);
            if (!isSkipping) Transform.Position += direction * (walkMaxSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        animator.SetFloat("walkSpeed", 0);
    }
}
