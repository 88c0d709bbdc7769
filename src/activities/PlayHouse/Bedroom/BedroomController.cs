namespace Mobbi.PlayHouse;

/// <summary>Runs the bedroom: sets it up for night or day, lets the pug in, and invites a child who does nothing.</summary>
sealed class BedroomController : AbstractSceneController<BedroomController>
{
    enum TimeoutAction { None, TiredKid, KidGreetsUser, PugBarks, Guitar, Book, Blanket, Clock }

    static TimeSetting timeState;
    static bool hasBeenSeen;

    /// <summary>What the window shows.</summary>
    public SceneObject currentSky = null!;

    public BedroomAudio audio = null!;
    public BedroomLight hangingLight = null!;
    public BedroomKid kid = null!;
    public BedroomClock clock = null!;
    public Blanket blanket = null!;
    public BedroomPug pug = null!;
    public Transform pugTargetPosition = null!;
    public StoolSnapPeg stoolPeg = null!;
    public BedroomStoryBook storyBook = null!;
    public BedroomGuitar bedroomGuitar = null!;

    Coroutine? skyFade;
    bool isInited;

    static BedroomController() => World.Ended += static () => (timeState, hasBeenSeen) = (TimeSetting.Invalid, false);

    public RoomBounds Dimensions { get; set; }
    public bool IsDay { get; set; }

    public bool IsNight => !IsDay;

    /// <summary>Mom or dad, who is only here at night.</summary>
    public BedroomAdult? Parent { get; set; }

    /// <summary>The parent, then the kid.</summary>
    public BedroomCharacter[] Characters { get; private set; } = [];

    /// <summary>For each bedroom that is built: night until the child has seen one, and from then on day and night in turn.</summary>
    public static TimeSetting NextTimeSetting() =>
        timeState = hasBeenSeen && timeState == TimeSetting.Night ? TimeSetting.Day : TimeSetting.Night;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        hasBeenSeen = true;
        FadeSky(0, 1);
        if (!isInited) audio.SetBackgroundMusic(true);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!isInited) InviteToPlay();
        isInited = true;
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        FadeSky(1, 0);
    }

    public override void HandleTimeOut() => PerformTimeoutAction(kid.State switch
    {
        BedroomKidState.Sleeping => TimeoutAction.Clock,
        BedroomKidState.Transitioning => TimeoutAction.None,
        // The pug may have run out.
        _ when IsDay => Camera.For(this).IsInView(pug.Transform.Position)
            ? Chance.Pick([TimeoutAction.PugBarks, TimeoutAction.KidGreetsUser]) : TimeoutAction.KidGreetsUser,
        BedroomKidState.AwakeInBed => Chance.Pick([TimeoutAction.Book, TimeoutAction.Guitar]),
        _ => TimeoutAction.TiredKid,
    });

    /// <summary>The next invitation comes a whole period from now.</summary>
    public void CancelTimeOut() => ResetTimeout();

    /// <summary>Returns the clip, or none while the child is in another room. Asking for its length waits until it has been made.</summary>
    public SoundClip? PlayOneShot(SoundClip? clip)
    {
        if (!IsActiveScene) return null;
        audio.oneShotAudio.PlayOneShot(clip);
        return clip;
    }

    /// <summary>The alarm clock rings, and everybody minds.</summary>
    public void SignalClock()
    {
        clock.Signal(playAudio: true);
        if (kid.State == BedroomKidState.AwakeOutOfBed) kid.ShowSurpriseAt(clock.Transform);
        else kid.WakeUp();
        Parent?.ShowSurpriseAt(clock.Transform);
    }

    public void KidGazeInAwe(Transform lookAt) => kid.ShowSurpriseAt(lookAt);

    public void EachCharacter(Action<BedroomCharacter> action) => Array.ForEach(Characters, action);

    /// <summary>Below zero for what is left of the kid.</summary>
    public float HorizontalDistanceFromKid(Transform target) => target.Position.X - kid.Transform.Position.X;

    public void IntroducePug()
    {
        pug.Transform.Position = OffscreenPosition(pug.Transform.Position, sideOf: pugTargetPosition);
        pug.Object.IsActive = true;
        pug.WalkTo(pugTargetPosition.Position, () =>
        {
            pug.WagTail();
            if (kid.State is BedroomKidState.Sleeping or BedroomKidState.Transitioning) return;
            kid.WaveAt(pug.Transform);
            kid.PlayAudio(BedroomKidAudio.Yay);
        });
    }

    /// <summary>On the floor beside the picture at that depth, at the side of the kid on which something is.</summary>
    public Vector3 OffscreenPosition(Vector3 depth, Transform sideOf) => HorizontalDistanceFromKid(sideOf) < 0
        ? Camera.For(this).LeftEdge(depth with { Y = 0 }, beyond: 1)
        : Camera.For(this).RightEdge(depth with { Y = 0 }, beyond: 1);

    /// <summary>Whoever is idle and nearest to a place from left to right, if that is no further than a unit.</summary>
    public BedroomCharacter? GetNearestCharacter(Vector3 point)
    {
        const float MaxDistance = 1;
        float Distance(BedroomCharacter character) => MathF.Abs(character.Transform.Position.X - point.X);
        return Characters.Where(character => character.IsIdle() && Distance(character) <= MaxDistance).MinBy(Distance);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Characters = Parent is null ? [kid] : [Parent, kid];
    }

    // Before the child can see the room from next door.
    protected override void OnStarted()
    {
        hangingLight.SetEffect(IsNight);
        Parent?.SitOn(stoolPeg);
        base.OnStarted();
    }

    void InviteToPlay()
    {
        if (IsDay)
        {
            IntroducePug();
            return;
        }
        kid.TurnToCamera();
        After(1, () =>
        {
            PerformTimeoutAction(TimeoutAction.TiredKid);
            Parent?.SetTemporaryObjectOfInterest(kid.HeadTransform, 2, true);
        });
    }

    void PerformTimeoutAction(TimeoutAction action)
    {
        switch (action)
        {
            case TimeoutAction.TiredKid:
                kid.Yawn();
                PerformTimeoutAction(Chance.Pick([TimeoutAction.Blanket, TimeoutAction.Guitar, TimeoutAction.Book]));
                break;
            case TimeoutAction.KidGreetsUser: kid.GreetUser(); break;
            case TimeoutAction.PugBarks: pug.Signal(); break;
            case TimeoutAction.Guitar: bedroomGuitar.Signal(); break;
            case TimeoutAction.Book: storyBook.Signal(); break;
            case TimeoutAction.Blanket: blanket.Signal(); break;
            case TimeoutAction.Clock: clock.Signal(playAudio: false); break;
        }
    }

    void FadeSky(float fromAlpha, float toAlpha)
    {
        var looks = currentSky.GetAllBelow<Renderer>();
        Over(ref skyFade, .25f, progress =>
        {
            foreach (var renderer in looks) renderer.Properties.Set(Surface.Alpha, float.Lerp(fromAlpha, toAlpha, progress));
        });
    }
}
