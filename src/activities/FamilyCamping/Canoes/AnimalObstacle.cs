namespace Mobbi.FamilyCamping;

/// <summary>
/// Component for a duck or turtle that swims towards the canoes. When the player touches it or a canoe hits it, it flies up or dives.
/// </summary>
public sealed class AnimalObstacle : RiverObstacle
{
    /// <summary>Speed at which the animal swims while the river stands still, in units per second.</summary>
    const float DriftSpeed = .5f;

    /// <summary>Multiplier of <see cref="RiverObstacle.paralaxSpeed"/> while the animal leaves.</summary>
    const float LeavingSpeedFactor = .5f;

    const float LeavingTime = 1.3f;

    public Animator animator = null!;

    /// <summary>Offset of the leaving animal along the x axis, in units, over normalised time.</summary>
    public KeyframeCurve leavingAnimationCurve = new((0, 0), (.4f, .8f), (1, 0));

    /// <summary>Height in world space to which the animal flies up or dives when it leaves, in units.</summary>
    public float leavingHeight = 1;

    /// <summary>Name of the sound that the animal makes when it flies up or dives.</summary>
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
