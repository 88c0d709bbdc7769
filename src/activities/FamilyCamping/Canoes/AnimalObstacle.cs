namespace Mobbi.FamilyCamping;

/// <summary>A duck or a turtle that swims toward the canoes, and flies up or dives when it is touched or hit.</summary>
public sealed class AnimalObstacle : RiverObstacle
{
    const float ConstantParalaxSpeed = .5f;
    const float LeavingMultiplier = .5f;

    public Animator animator = null!;

    /// <summary>How far it swerves along x while it leaves.</summary>
    public KeyCurve leavingAnimationCurve = new((0, 0), (.4f, .8f), (1, 0));

    public float leavingHeight = 1;
    public string call = "";

    Coroutine? leaving;

    public bool IsLeaving => leaving is not null;

    public override void Collision() => LeaveScene("Collision");

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!IsLeaving) LeaveScene("FreakOut");
    }

    protected override void OnStarted()
    {
        animator.SetTrigger("Swimming");
        Run(Blink());
    }

    protected override void Drift()
    {
        float progress = IsLeaving ? LeavingMultiplier : MathF.Abs(Controller.RiverSpeedMultiplier);
        Transform.Position += Transform.Forward * ((paralaxSpeed * progress + ConstantParalaxSpeed) * Time.Delta);
    }

    void LeaveScene(string trigger)
    {
        animator.SetTrigger(trigger);
        Sound.Restart(call, Transform);
        if (!IsLeaving) Controller.SpawnSplash(Transform.Position, .75f);
        var start = Transform.Position;
        var target = Transform.Position with { Y = leavingHeight };
        Over(ref leaving, 1.3f,
            progress => Transform.Position = Vector3.Lerp(start, target, progress).Add(x: leavingAnimationCurve.Evaluate(progress)));
    }

    IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(.5f, 1.5f));
            animator.SetTrigger("EyeBlink");
        }
    }
}
