using static Mobbi.HomeSweetHome.FunBall;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Controller of the bedtime sub-scene. Two children get out of bed and play ball until a child or a toy comes too close to their parents.
/// The parents put the children back to bed with a lullaby and a story, and the game starts again.
/// </summary>
public sealed class SceneController_GBTB : AbstractSceneController<SceneController_GBTB>
{
    /// <summary>Time for which the mother and the father look at each other, in seconds.</summary>
    const float FallInLoveSeconds = 33;

    /// <summary>Time for which a figure looks at a new target, in seconds.</summary>
    internal const float LookTime = 8;

    public Adult_GBTB mom = null!;
    public Adult_GBTB dad = null!;
    public Child_GBTB kid1 = null!;
    public Child_GBTB kid2 = null!;

    /// <summary>Position from which the sister jumps into her bed.</summary>
    public Transform bed1Jump = null!;

    /// <summary>Position from which the brother jumps into his bed.</summary>
    public Transform bed2Jump = null!;

    /// <summary>Attach point on the father's stool.</summary>
    public AttachPoint stool1 = null!;

    /// <summary>Attach point on the mother's stool.</summary>
    public AttachPoint stool2 = null!;

    /// <summary>Point on the floor beside the father's stool.</summary>
    public AttachPoint stool1Jump = null!;

    /// <summary>Point on the floor beside the mother's stool.</summary>
    public AttachPoint stool2Jump = null!;

    /// <summary>Attach point on the armchair in which the mother reads the story.</summary>
    public AttachPoint couch = null!;

    /// <summary>
    /// Position on the floor in front of the armchair, where the mother starts her jump onto it and lands after her jump off it.
    /// </summary>
    public Transform couchJump = null!;

    /// <summary>Position at which the father sings the lullaby.</summary>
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

    /// <summary>Marker of the border of the living room. The parents notice children and toys to the right of its X coordinate.</summary>
    public Transform hotZoneBorder = null!;

    readonly BallGame ballGame;
    BedtimeMusic music = null!;
    Coroutine? bedtime;

    public SceneController_GBTB() => ballGame = new(this);

    /// <summary>Whether the children are out of bed, so that the parents can notice them.</summary>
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
    /// Gives the player a hint: a child who is awake waves, and the teddy bear hops. Has no effect if all children are asleep or busy.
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

    /// <summary>Whether a child or a toy is so far to the right that the parents notice it.</summary>
    internal bool IsNoticed(Component component) => component.Transform.Position.X > hotZoneBorder.Position.X;

    /// <summary>Called when the parents notice the children. Sends the children back to bed if they are playing.</summary>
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
