using static Mobbi.HomeSweetHome.FunBall;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Bedtime controller. Two kids get out of bed and play catch, until a kid or a toy comes too close to their parents. The parents put them
/// back to bed with a lullaby and a story, and the game starts over.
/// </summary>
public sealed class SceneController_GBTB : AbstractSceneController<SceneController_GBTB>
{
    /// <summary>Time that the parents gaze at each other, in seconds.</summary>
    const float FallInLoveSeconds = 33;

    /// <summary>Time that a figure looks at a new target, in seconds.</summary>
    internal const float LookTime = 8;

    public Adult_GBTB mom = null!;
    public Adult_GBTB dad = null!;
    public Child_GBTB kid1 = null!;
    public Child_GBTB kid2 = null!;

    /// <summary>Position that the sister jumps from to get into bed.</summary>
    public Transform bed1Jump = null!;

    /// <summary>Position that the brother jumps from to get into bed.</summary>
    public Transform bed2Jump = null!;

    /// <summary>Attach point on the father's stool.</summary>
    public AttachPoint stool1 = null!;

    /// <summary>Attach point on the mother's stool.</summary>
    public AttachPoint stool2 = null!;

    /// <summary>Attach point on the floor beside the father's stool.</summary>
    public AttachPoint stool1Jump = null!;

    /// <summary>Attach point on the floor beside the mother's stool.</summary>
    public AttachPoint stool2Jump = null!;

    /// <summary>Attach point on the armchair, where the mother reads the story.</summary>
    public AttachPoint couch = null!;

    /// <summary>Position on the floor in front of the armchair, where the mother jumps on and off.</summary>
    public Transform couchJump = null!;

    /// <summary>Position where the father sings the lullaby.</summary>
    public Transform lullaby = null!;

    public Starlight starlight = null!;
    public FunBall ball = null!;
    public FunBall bear = null!;

    /// <summary>Initial position of the teddy bear.</summary>
    public Transform bearPlace = null!;

    public BaseProp book = null!;
    public BaseProp guitar = null!;
    public PropHoldPoint dadGuitarPoint = null!;
    public PropHoldPoint momBookPoint = null!;
    public ParticleSystem loveHearts = null!;

    /// <summary>Marker for the edge of the living room. The parents notice any kid or toy to the right of it.</summary>
    public Transform hotZoneBorder = null!;

    readonly BallGame ballGame;
    BedtimeMusic music = null!;
    Coroutine? bedtime;

    public SceneController_GBTB() => ballGame = new(this);

    /// <summary>Whether the kids are up and playing, so that the parents can catch them out.</summary>
    public bool IsPlaytime { get; private set; }

    /// <summary>Whether the mother is reading the story.</summary>
    public bool IsStoryTime => book.AttachPoint == momBookPoint;

    internal Child_GBTB[] Kids => [kid1, kid2];

    internal FunBall[] Toys => [ball, bear];

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Restart(ref bedtime, StartBallGame());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        bedtime?.Stop();
        music.End();
    }

    /// <summary>
    /// Prompts an idle player: a kid who is up waves, and the teddy bear hops. Has no effect while both kids are asleep or busy.
    /// </summary>
    public override void HandleTimeOut()
    {
        var idleKid = Kids.FirstOrDefault(static kid => kid is { IsDraggable: true, IsIdle: true });
        if (idleKid is null) return;
        idleKid.WaveAtCamera();
        if (bear.State == BallState.InPlay) bear.physBody.AddImpulse(new(0, 5 * bear.physBody.Mass, 0));
    }

    protected override void Prepare()
    {
        SetPlaytime(false);
        ball.Vanish();
        bear.ReappearAt(bearPlace.Position, force: default);
        foreach (var kid in Kids)
        {
            kid.ResetToIdle();
            kid.PutInBed();
            kid.snoreParticles.Stop(clear: true);
            kid.PutKidToSleep();
        }
        music.End();
        SeatParent(dad, stool1);
        SeatParent(mom, stool2);
        ParentsFallInLove();
    }

    protected override void OnStarted()
    {
        music = new(guitar, dadGuitarPoint, book, momBookPoint);
        starlight.OnTap += _ => HandleStarlightTap();
        foreach (var toy in Toys)
        {
            toy.OnTap += _ => ballGame.HandleToyTap(toy);
            toy.ContactStarted += ballGame.HandleCollision;
        }
        foreach (var kid in Kids)
        {
            kid.OnTap += _ => ballGame.HandleKidTap(kid);
            kid.OnDragEnd += (_, _) => HandleKidDragEnd(kid);
        }
        base.OnStarted();
    }

    static void SeatParent(Adult_GBTB parent, AttachPoint stool)
    {
        parent.ResetToIdle();
        parent.AttachToPoint(stool);
        parent.TrySetState(new IdleState());
    }

    internal void ParentsFallInLove()
    {
        loveHearts.Play();
        starlight.On();
        mom.WhenIdle(() => mom.FallInLove(dad.HeadTransform, FallInLoveSeconds));
        dad.WhenIdle(() =>
        {
            music.PlayGuitar(SFX.hh_gbtb_romantic_tune_loop);
            dad.FallInLove(mom.HeadTransform, FallInLoveSeconds);
        });
    }

    IEnumerator<Wait> StartBallGame()
    {
        After(3, ball.ComeIn);
        yield return Wait.For(KidsWakeUp());
    }

    IEnumerator<Wait> KidsWakeUp()
    {
        SetPlaytime(false);
        yield return Wait.Seconds(6);
        GetUp(kid1);
        yield return Wait.Seconds(1);
        GetUp(kid2);
        kid2.WhenIdle(() =>
        {
            kid2.Laugh();
            kid2.ReadyForMischief(true);
        });
        yield return Wait.Seconds(2);
        kid1.WhenIdle(() =>
        {
            kid1.WaveAtCamera();
            kid1.ReadyForMischief(true);
        });
    }

    void GetUp(Child_GBTB kid)
    {
        Sound.PlayIfIdle(VO.character_gasp, Transform);
        kid.snoreParticles.Stop();
        kid.StandUp();
        kid.SetTemporaryObjectOfInterest(ball.Transform, LookTime, overrideCurrent: true);
    }

    internal void SetPlaytime(bool value)
    {
        IsPlaytime = value;
        foreach (var kid in Kids) kid.ReadyForMischief(value);
    }

    void HandleStarlightTap()
    {
        ResetTimeout();
        bool isOn = starlight.Toggle();
        Sound.PlayIfIdle(isOn ? SFX.hh_brick_starlight : SFX.hh_night_light_off, starlight.Transform);
    }

    void HandleKidDragEnd(Child_GBTB kid)
    {
        SetPlaytime(true);
        if (IsNoticed(kid)) kid.WhenIdle(KidsAreFoundOut);
    }

    /// <summary>Whether a kid or a toy is close enough to the parents to be noticed.</summary>
    internal bool IsNoticed(Component component) => component.Transform.Position.X > hotZoneBorder.Position.X;

    /// <summary>Makes the parents catch the kids out and send them back to bed. Has no effect outside playtime.</summary>
    internal void KidsAreFoundOut()
    {
        if (IsPlaytime && IsActiveScene) Restart(ref bedtime, SendBackToBed());
    }

    IEnumerator<Wait> SendBackToBed()
    {
        new PlaytimeEnd(this, music).SendKidsToBed();
        yield return Wait.Seconds(4);
        yield return Wait.For(new TuckingIn(this, music).TuckKidsBackIn());
        yield return Wait.For(KidsWakeUp());
    }
}
