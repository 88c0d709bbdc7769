namespace Mobbi.WorldAnimals;

/// <summary>
/// Toucan on the palm tree, which flies higher with each tap. Sometimes it hovers over a loose brick until the player taps the bird three
/// times in a row or uses the brick.
/// </summary>
public sealed class CameoBird : Bird
{
    /// <summary>Height gained by the bird when tapped on its perch, in units.</summary>
    const float TakeOffHeight = 1;

    /// <summary>Height gained by the flying bird with each tap, in units.</summary>
    const float HeightPerTap = 1.75f;

    /// <summary>Time that the bird stays off-screen, in seconds.</summary>
    const float AbsenceTime = 3;

    /// <summary>Delay before the bird leaves a brick that the player has started dragging, in seconds.</summary>
    const float LeaveDelay = 3.5f;

    /// <summary>Time that the bird waits beside its occupied perch before it tries to land again, in seconds.</summary>
    const float PerchWaitTime = 3.5f;

    public enum BirdState { Perched, Annoying, AnnoyEnd, FlyingToTarget, ReturningToPerch, Limbo }

    /// <summary>Probability that the bird follows a loose brick that it has found, from 0 to 1.</summary>
    public float chanceOfAnnoyance = .5f;

    /// <summary>Rate at which the bird approaches its target, per second. Higher values are faster.</summary>
    public float flightSpeed = 2;

    /// <summary>Hovering position of the bird relative to a loose brick.</summary>
    public Vector3 annoyanceOffset = new(0, 2, 1.5f);

    /// <summary>Kids whose heads the hovering bird avoids.</summary>
    public Human[] kids = [];

    public SoundClip[] toucanAudioClips = [];
    public SoundSource oneShotAudio = null!;
    public TransitionData transitionData = null!;

    /// <summary>Peg for other characters on the bird's perch, available only while the bird is away.</summary>
    public BaseSnapPeg treePegScriptRef = null!;

    /// <summary>Y coordinate from which the bird is off-screen.</summary>
    public float maxHeight = 6.9f;

    /// <summary>Number of consecutive taps that drive the bird away from a brick.</summary>
    public int flyAwayTollerance = 3;

    /// <summary>Maximum time between two taps on the bird for them to count as consecutive, in seconds.</summary>
    public float flyAwayWaitReset = 1;

    readonly LooseBricks looseBricks = new();
    readonly TapStreak taps;
    readonly BirdFlight flight;
    Coroutine? flying;
    Coroutine? following;
    Vector3 perch;
    Vector3 flyTarget;
    Quaternion originalRotation;
    KiroBrick? followedBrick;
    float timeBetweenAnnoyances = 6;

    public CameoBird()
    {
        taps = new(this);
        flight = new(this);
    }

    public BirdState State { get; private set; }

    public override bool CanBeDragged => false;

    bool IsOnScreen => Transform.Position.Y < maxHeight;

    bool CanFollowBrick => ObjectOfInterest.IsAlive() && State != BirdState.ReturningToPerch && IsThisScene() && IsOnScreen;

    protected override void OnStarted()
    {
        base.OnStarted();
        flyTarget = Transform.Position;
        perch = flyTarget;
        originalRotation = Transform.Rotation;
        treePegScriptRef.SetAvailable(false);
        animator.SetTrigger("TapReact");
        RunCoroutine(CheckBricksPeriodically());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (State != BirdState.Annoying) return;
        taps.Advance();
        bool isBrickInUse = followedBrick.AliveOrNull() is { IsDragged: true };
        if (isBrickInUse) LeaveBrickSoon();
    }

    void LeaveBrickSoon()
    {
        State = BirdState.AnnoyEnd;
        After(LeaveDelay, () =>
        {
            if (State == BirdState.AnnoyEnd) ReturnToPerchOrWait();
        });
    }

    public bool IsThisScene() => transitionData.IsActiveScene;

    /// <summary>Makes the bird greet the player when the camera has arrived at the scene.</summary>
    public void SceneStart() => After(.8f, () => animator.SetTrigger("TapReact"));

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        oneShotAudio.PlayOneShot(GameRandom.Pick(toucanAudioClips));
        switch (State)
        {
            case BirdState.Perched:
                treePegScriptRef.SetAvailable(true);
                flyTarget = perch.Add(y: TakeOffHeight);
                Restart(ref flying, FlyUp());
                break;
            case BirdState.FlyingToTarget:
                flyTarget.Y += HeightPerTap;
                Restart(ref flying, FlyUp());
                break;
            case BirdState.Annoying or BirdState.AnnoyEnd:
                TapCount();
                break;
        }
    }

    void TapCount() => taps.Add();

    IEnumerator<Wait> FlyUp()
    {
        State = BirdState.FlyingToTarget;
        ToFlying();
        while (!flight.TryReach(flyTarget)) yield return Wait.NextFrame;
        // A bird that is still in the view stays in the air until the next tap, or until it follows a brick.
        if (IsVisible && IsOnScreen) yield break;
        yield return Wait.Seconds(AbsenceTime);
        ReturnToPerchOrWait();
    }

    IEnumerator<Wait> CheckBricksPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(timeBetweenAnnoyances);
            if (State is BirdState.Perched or BirdState.FlyingToTarget) CheckForAnnoy();
            timeBetweenAnnoyances = GameRandom.Range(8, 12f);
        }
    }

    /// <summary>Makes the bird hover over a loose brick, with the probability <see cref="chanceOfAnnoyance"/>.</summary>
    public void CheckForAnnoy()
    {
        if (GameRandom.Happens(.5f) && !ObjectOfInterest.IsAlive()) ChooseLooseBrick();
        if (CanFollowBrick && GameRandom.Happens(chanceOfAnnoyance)) StartFollowing();
    }

    void ChooseLooseBrick()
    {
        if (IsOnScreen) looseBricks.Search();
        if (looseBricks.Choose() is not { } brick) return;
        ObjectOfInterest = brick;
        followedBrick = brick.Get<KiroBrick>();
    }

    void StartFollowing()
    {
        taps.ResetCount();
        treePegScriptRef.SetAvailable(true);
        flying?.Stop();
        Restart(ref following, Follow());
    }

    IEnumerator<Wait> Follow()
    {
        State = BirdState.Annoying;
        ToFlying();
        while (ObjectOfInterest.IsAlive() && !taps.IsComplete)
        {
            flight.HoverOver(ObjectOfInterest.Position);
            yield return Wait.NextFrame;
        }
        ReturnToPerchOrWait();
    }

    /// <summary>Makes the bird return to its perch, or wait beside it while another character occupies it.</summary>
    void ReturnToPerchOrWait()
    {
        following?.Stop();
        Restart(ref flying, treePegScriptRef.IsAvailableAndUnoccupied ? ReturnToPerch() : WaitBesidePerch());
    }

    // Makes the bird wait next to the perch, where it does not cover the figure on the perch, so that the player can take the figure down.
    IEnumerator<Wait> WaitBesidePerch()
    {
        State = BirdState.Limbo;
        yield return Over(PerchWaitTime, _ =>
        {
            flight.TurnToward(perch, flightSpeed);
            flight.FlyToward(perch.Add(x: -BirdFlight.HeadClearance));
        });
        ReturnToPerchOrWait();
    }

    IEnumerator<Wait> ReturnToPerch()
    {
        State = BirdState.ReturningToPerch;
        ForgetBricks();
        treePegScriptRef.SetAvailable(false);
        ToFlying();
        while (!flight.TryReach(perch))
        {
            flight.TurnToward(perch, flightSpeed);
            yield return Wait.NextFrame;
        }
        yield return LandOnPerch();
        Transform.SetPose(perch, originalRotation);
        taps.Reset();
        flyTarget = perch;
        State = BirdState.Perched;
    }

    void ForgetBricks()
    {
        looseBricks.Clear();
        followedBrick = null;
        ObjectOfInterest = null;
    }

    Wait LandOnPerch()
    {
        animator.SetBool("isFlying", false);
        ToIdle();
        animator.SetTrigger("TapReact");
        var startRotation = Transform.Rotation;
        return Over(.2f, progress => Transform.Rotation = Blend.Lerp(startRotation, originalRotation, progress));
    }

    public void ToFlying()
    {
        // Resets the trigger, because the reaction to a tap would delay the flying animation.
        animator.ResetTrigger("TapReact");
        animator.SetBool("isFlying", true);
        OpenEyes();
    }
}
