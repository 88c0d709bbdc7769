namespace Mobbi.PlayHouse;

/// <summary>
/// Controller of the bedroom sub-scene. Sets up the room for night or day, brings in the pug, and prompts an idle player.
/// </summary>
sealed class BedroomController : AbstractSceneController<BedroomController>
{
    enum TimeoutAction { None, TiredKid, KidGreetsUser, PugBarks, Guitar, Book, Blanket, Clock }

    static TimeSetting timeState;

    /// <summary>Whether the player has visited the bedroom since the app started.</summary>
    static bool hasBeenSeen;

    /// <summary>Sun or moon currently visible in the window.</summary>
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

    static BedroomController() => World.Ended += static () =>
    {
        timeState = TimeSetting.Invalid;
        hasBeenSeen = false;
    };

    public RoomBounds Dimensions { get; set; }
    public bool IsDay { get; set; }

    public bool IsNight => !IsDay;

    /// <summary>Parent in the bedroom at night, or null by day.</summary>
    public BedroomAdult? Parent { get; set; }

    /// <summary>Characters in the bedroom: the parent, if there is one, followed by the kid.</summary>
    public BedroomCharacter[] Characters { get; private set; } = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Characters = Parent is null ? [kid] : [Parent, kid];
    }

    // Runs before the room is visible from the neighbouring room.
    protected override void OnStarted()
    {
        hangingLight.SetOn(IsNight);
        Parent?.SitOn(stoolPeg);
        base.OnStarted();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        hasBeenSeen = true;
        FadeSky(fromAlpha: 0, toAlpha: 1);
        if (!isInited) audio.SetBackgroundMusic(true);
    }

    void FadeSky(float fromAlpha, float toAlpha)
    {
        var renderers = currentSky.GetAllInChildren<Renderer>();
        Over(ref skyFade, seconds: .25f, progress =>
        {
            float alpha = float.Lerp(fromAlpha, toAlpha, progress);
            foreach (var renderer in renderers) renderer.Properties.Set(Surface.Alpha, alpha);
        });
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!isInited) InviteToPlay();
        isInited = true;
    }

    void InviteToPlay()
    {
        if (IsDay)
        {
            IntroducePug();
            return;
        }
        kid.TurnToCamera();
        After(1, ShowTiredKid);
    }

    void ShowTiredKid()
    {
        PerformTimeoutAction(TimeoutAction.TiredKid);
        Parent?.SetTemporaryObjectOfInterest(kid.HeadTransform, timeOut: 2, overrideCurrent: true);
    }

    void PerformTimeoutAction(TimeoutAction action)
    {
        switch (action)
        {
            case TimeoutAction.TiredKid:
                kid.Yawn();
                PerformTimeoutAction(GameRandom.Pick([TimeoutAction.Blanket, TimeoutAction.Guitar, TimeoutAction.Book]));
                break;
            case TimeoutAction.KidGreetsUser: kid.GreetUser(); break;
            case TimeoutAction.PugBarks: pug.Signal(); break;
            case TimeoutAction.Guitar: bedroomGuitar.HopAsPrompt(); break;
            case TimeoutAction.Book: storyBook.HopAsPrompt(); break;
            case TimeoutAction.Blanket: blanket.Signal(); break;
            case TimeoutAction.Clock: clock.Signal(playAudio: false); break;
        }
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        FadeSky(fromAlpha: 1, toAlpha: 0);
    }

    /// <summary>
    /// Advances the time of day for the next visit, and returns it. The first visit is at night, and then day and night alternate.
    /// </summary>
    public static TimeSetting AdvanceTimeSetting()
    {
        bool isDay = hasBeenSeen && timeState == TimeSetting.Night;
        timeState = isDay ? TimeSetting.Day : TimeSetting.Night;
        return timeState;
    }

    public override void HandleTimeOut() => PerformTimeoutAction(PickTimeoutAction());

    TimeoutAction PickTimeoutAction()
    {
        if (kid.State == BedroomKidState.Sleeping) return TimeoutAction.Clock;
        if (kid.State == BedroomKidState.Transitioning) return TimeoutAction.None;
        if (IsDay)
        {
            // The pug may have run out of the room.
            bool isPugVisible = Camera.GetCameraOf(this).IsInView(pug.Transform.Position);
            return isPugVisible ? GameRandom.Pick([TimeoutAction.PugBarks, TimeoutAction.KidGreetsUser]) : TimeoutAction.KidGreetsUser;
        }
        bool isInBed = kid.State == BedroomKidState.AwakeInBed;
        return isInBed ? GameRandom.Pick([TimeoutAction.Book, TimeoutAction.Guitar]) : TimeoutAction.TiredKid;
    }

    /// <summary>Restarts the idle timer. When the timer elapses, the player gets a prompt.</summary>
    public void CancelTimeOut() => ResetTimeout();

    /// <summary>
    /// Plays a sound clip in the bedroom and returns it. Does nothing and returns null while the player is in another room.
    /// </summary>
    public SoundClip? PlayOneShot(SoundClip? clip)
    {
        if (!IsActiveScene) return null;
        audio.oneShotAudio.PlayOneShot(clip);
        return clip;
    }

    /// <summary>Rings the alarm clock, which wakes up the kid and surprises characters who are awake.</summary>
    public void SignalClock()
    {
        clock.Signal(playAudio: true);
        if (kid.State == BedroomKidState.AwakeOutOfBed) kid.ShowSurpriseAt(clock.Transform);
        else kid.WakeUp();
        Parent?.ShowSurpriseAt(clock.Transform);
    }

    public void KidGazeInAwe(Transform target) => kid.ShowSurpriseAt(target);

    public void EachCharacter(Action<BedroomCharacter> action) => Array.ForEach(Characters, action);

    /// <summary>
    /// Returns the signed x distance from the kid to an object, in units. Negative if the object is to the left of the kid.
    /// </summary>
    public float HorizontalDistanceFromKid(Transform target) => target.Position.X - kid.Transform.Position.X;

    /// <summary>Makes the pug walk into view from off-screen.</summary>
    public void IntroducePug()
    {
        pug.Transform.Position = GetOffscreenPosition(pug.Transform.Position, sideOf: pugTargetPosition);
        pug.Object.IsActive = true;
        pug.WalkTo(pugTargetPosition.Position, GreetPug);
    }

    void GreetPug()
    {
        pug.WagTail();
        if (kid.State is BedroomKidState.Sleeping or BedroomKidState.Transitioning) return;
        kid.WaveAt(pug.Transform);
        kid.PlayAudio(BedroomKidAudio.Yay);
    }

    /// <summary>Returns a point on the floor just off-screen, at the z coordinate of the given position.</summary>
    /// <param name="sideOf">Object that determines the side of the screen: left if the object is to the left of the kid, otherwise
    /// right.</param>
    public Vector3 GetOffscreenPosition(Vector3 position, Transform sideOf)
    {
        const float Margin = 1;
        var camera = Camera.GetCameraOf(this);
        var floorPoint = position with { Y = 0 };
        return HorizontalDistanceFromKid(sideOf) < 0
            ? camera.GetLeftEdge(floorPoint, distance: Margin)
            : camera.GetRightEdge(floorPoint, distance: Margin);
    }

    /// <summary>Returns the idle character nearest to a point along the x axis, or null if none is within one unit.</summary>
    public BedroomCharacter? GetNearestCharacter(Vector3 point)
    {
        const float MaxDistance = 1;
        float Distance(BedroomCharacter character) => MathF.Abs(character.Transform.Position.X - point.X);
        return Characters.Where(character => character.IsIdle() && Distance(character) <= MaxDistance).MinBy(Distance);
    }
}
