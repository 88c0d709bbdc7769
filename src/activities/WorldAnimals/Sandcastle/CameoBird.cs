namespace Mobbi.WorldAnimals;

/// <summary>
/// A toucan in the palm. A tap sends it up, and off the picture in the end. Now and then it gets curious about a brick, and hovers over
/// that until the child swats it with three quick taps, or the brick is gone.
/// </summary>
public sealed class CameoBird : Bird
{
    const float ArrivalDistance = .25f;

    // How far inside the picture it stays, clear of the buttons, or nobody could swat it.
    const float ScreenMargin = 1.7f;

    // At this distance from the middle of a head it does not hide whoever it belongs to.
    const float HeadClearance = 1.5f;

    readonly List<Transform> bricksOfInterest = [];
    Coroutine? flying;
    Coroutine? following;
    Vector3 perch;
    Vector3 flyTarget;
    Quaternion originalRotation;
    KiroBrick? wantedBrick;
    int flyAwayTapCount;
    float flyAwayReset;
    float timeBetweenAnnoyances = 6;
    bool swatted;

    public float chanceOfAnnoyance = .5f;

    /// <summary>The share of the way that it flies in a second.</summary>
    public float flightSpeed = 2;

    /// <summary>Where it hovers, seen from a brick.</summary>
    public Vector3 annoyanceOffset = new(0, 2, 1.5f);

    /// <summary>It hovers beside their heads, and not inside.</summary>
    public Human[] kids = [];

    public SoundClip[] toucanAudioClips = [];
    public SoundSource oneShotAudio = null!;
    public TransitionData transitionData = null!;

    /// <summary>The perch, which is open for others while it is away.</summary>
    public BaseSnapPeg treePegScriptRef = null!;

    /// <summary>From here on it is out of the picture.</summary>
    public float maxHeight = 6.9f;

    /// <summary>How many taps drive it off a brick, and within how many seconds of the last each has to come.</summary>
    public int flyAwayTollerance = 3;

    /// <inheritdoc cref="flyAwayTollerance"/>
    public float flyAwayWaitReset = 1;

    public BirdState State { get; private set; }

    public enum BirdState { Perched, Annoying, AnnoyEnd, FlyingToTarget, ReturningToPerch, Limbo }

    bool IsOnScreen => Transform.Position.Y < maxHeight;

    public override bool CanBeDragged => false;

    public bool IsThisScene() => transitionData.IsActiveScene;

    /// <summary>Greets the child.</summary>
    public void SceneStart() => After(.8f, () => animator.SetTrigger("TapReact"));

    public void ToFlying()
    {
        // Whoever giggles does not beat the wings.
        animator.ResetTrigger("TapReact");
        animator.SetBool("isFlying", true);
        OpenEyes();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        oneShotAudio.PlayOneShot(Chance.Pick(toucanAudioClips));
        if (State == BirdState.Perched)
        {
            treePegScriptRef.SetAvailable(true);
            flyTarget = perch.Add(y: 1);
            Restart(ref flying, FlyUp());
        }
        else if (State == BirdState.FlyingToTarget)
        {
            flyTarget.Y += 1.75f;
            Restart(ref flying, FlyUp());
        }
        else if (State is BirdState.Annoying or BirdState.AnnoyEnd) TapCount();
    }

    public void CheckForAnnoy()
    {
        if (Chance.Happens(.5f) && !ObjectOfInterest.IsAlive()) FindLooseBrick();
        if (!ObjectOfInterest.IsAlive() || State == BirdState.ReturningToPerch || !IsThisScene() || !IsOnScreen
            || !Chance.Happens(chanceOfAnnoyance)) return;
        flyAwayTapCount = 0;
        treePegScriptRef.SetAvailable(true);
        flying?.Stop();
        Restart(ref following, Follow());
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        flyTarget = Transform.Position;
        perch = flyTarget;
        originalRotation = Transform.Rotation;
        treePegScriptRef.SetAvailable(false);
        animator.SetTrigger("TapReact");
        Run(GetCuriousNowAndThen());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (State != BirdState.Annoying) return;
        if ((flyAwayReset += Time.Delta) >= flyAwayWaitReset) flyAwayTapCount = 0;
        if (wantedBrick.OrNull() is not { IsDragged: true }) return;
        // Somebody builds with it: that is the end of the fun.
        State = BirdState.AnnoyEnd;
        After(3.5f, () =>
        {
            if (State == BirdState.AnnoyEnd) GoHome();
        });
    }

    void TapCount()
    {
        flyAwayReset = 0;
        if (++flyAwayTapCount >= flyAwayTollerance) swatted = true;
    }

    void FindLooseBrick()
    {
        foreach (var brick in Scenes.FindAll<KiroBrick>())
            if (IsOnScreen && brick is { Rigidbody: not null, IsClicked: false, IsDragged: false, isBase: false })
                bricksOfInterest.Add(brick.Transform);
        bricksOfInterest.RemoveAll(static brick => !brick.IsAlive);
        if (bricksOfInterest.Count == 0) return;
        ObjectOfInterest = Chance.Pick(bricksOfInterest);
        wantedBrick = ObjectOfInterest!.Get<KiroBrick>();
    }

    /// <summary>Home, if nobody sits there; else it tries again later.</summary>
    void GoHome()
    {
        following?.Stop();
        Restart(ref flying, treePegScriptRef.IsAvailableAndUnoccupied ? ReturnToPerch() : WaitBesidePerch());
    }

    bool FlyToward(Vector3 target)
    {
        Transform.Position = Vector3.Lerp(Transform.Position, target, MathF.Min(Time.Delta * flightSpeed, 1));
        return Vector3.Distance(Transform.Position, target) < ArrivalDistance;
    }

    void TurnToward(Vector3 target, float speed)
    {
        var offset = (target - Transform.Position) with { Y = 0 };
        if (offset.LengthSquared() > .001f) Transform.Rotation =
            Blend.Lerp(Transform.Rotation, Angle.LookRotation(offset), Time.Delta * speed);
    }

    Vector3 AvoidHeads(Vector3 position)
    {
        const float Below = -.9f;
        const float Above = 1.5f;
        foreach (var kid in kids)
        {
            var from = position - kid.Transform.Position;
            if (from.Y is > Below and < Above && MathF.Abs(from.X) < HeadClearance) position.X += MathF.CopySign(HeadClearance,
                from.X) - from.X;
        }
        return position;
    }

    IEnumerator<Wait> GetCuriousNowAndThen()
    {
        while (true)
        {
            yield return Wait.Seconds(timeBetweenAnnoyances);
            if (State is BirdState.Perched or BirdState.FlyingToTarget) CheckForAnnoy();
            timeBetweenAnnoyances = Chance.Range(8, 12f);
        }
    }

    IEnumerator<Wait> FlyUp()
    {
        State = BirdState.FlyingToTarget;
        ToFlying();
        while (!FlyToward(flyTarget)) yield return Wait.Frame;
        // In the picture it stays up there, until somebody taps it or it gets curious.
        if (IsVisible && IsOnScreen) yield break;
        yield return Wait.Seconds(3);
        GoHome();
    }

    IEnumerator<Wait> Follow()
    {
        State = BirdState.Annoying;
        ToFlying();
        while (ObjectOfInterest.IsAlive() && !swatted)
        {
            TurnToward(ObjectOfInterest.Position, 2 * flightSpeed);
            FlyToward(Camera.For(this).ClampToView(AvoidHeads(ObjectOfInterest.Position + annoyanceOffset), ScreenMargin));
            yield return Wait.Frame;
        }
        GoHome();
    }

    // Wherever else it stopped, it might hide whoever sits there, and they could not be taken down.
    IEnumerator<Wait> WaitBesidePerch()
    {
        State = BirdState.Limbo;
        yield return Over(3.5f, _ =>
        {
            TurnToward(perch, flightSpeed);
            FlyToward(perch.Add(x: -HeadClearance));
        });
        GoHome();
    }

    IEnumerator<Wait> ReturnToPerch()
    {
        bricksOfInterest.Clear();
        wantedBrick = null;
        treePegScriptRef.SetAvailable(false);
        State = BirdState.ReturningToPerch;
        ObjectOfInterest = null;
        ToFlying();
        while (!FlyToward(perch))
        {
            TurnToward(perch, flightSpeed);
            yield return Wait.Frame;
        }
        animator.SetBool("isFlying", false);
        ToIdle();
        animator.SetTrigger("TapReact");
        var landed = Transform.Rotation;
        yield return Over(.2f, progress => Transform.Rotation = Blend.Lerp(landed, originalRotation, progress));
        Transform.SetPose(perch, originalRotation);
        flyAwayReset = 0;
        flyAwayTapCount = 0;
        swatted = false;
        flyTarget = perch;
        State = BirdState.Perched;
    }
}
