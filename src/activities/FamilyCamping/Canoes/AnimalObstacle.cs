namespace Mobbi.FamilyCamping;

/// <summary>Duck or turtle that swims towards the canoes. It flies up or dives when the player touches it or a canoe hits it.</summary>
public sealed class AnimalObstacle : RiverObstacle
{
    /// <summary>Speed at which the animal swims in addition to the flow of the river, in units per second.</summary>
    const float DriftSpeed = .5f;

    /// <summary>Multiplier for <see cref="RiverObstacle.paralaxSpeed"/> while the animal leaves.</summary>
    const float LeavingSpeedFactor = .5f;

    const float LeavingTime = 1.3f;

    public Animator animator = null!;

    /// <summary>X offset of the leaving animal in units, over normalised time (0 to 1).</summary>
    public KeyframeCurve leavingAnimationCurve = new((0, 0), (.4f, .8f), (1, 0));

    /// <summary>World-space height to which the animal flies up or dives when it leaves, in units.</summary>
    public float leavingHeight = 1;

    /// <summary>Name of the animal's sound when it flies up or dives.</summary>
    public string callSound = "";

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
        RunCoroutine(Blink());
    }

    protected override void Drift()
    {
        float speedFactor = IsLeaving ? LeavingSpeedFactor : MathF.Abs(Controller.RiverSpeedMultiplier);
        Transform.Position += Transform.Forward * ((paralaxSpeed * speedFactor + DriftSpeed) * Time.Delta);
    }

    void LeaveScene(string trigger)
    {
        animator.SetTrigger(trigger);
        Sound.Restart(callSound, Transform);
        if (!IsLeaving) Controller.SpawnSplash(Transform.Position, size: .75f);
        var start = Transform.Position;
        var target = Transform.Position with { Y = leavingHeight };
        Over(ref leaving, LeavingTime, progress =>
            Transform.Position = Vector3.Lerp(start, target, progress).Add(x: leavingAnimationCurve.Evaluate(progress)));
    }

    IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(.5f, 1.5f));
            animator.SetTrigger("EyeBlink");
        }
    }
}
