namespace Mobbi.PlayHouse;

/// <summary>
/// Controller of the bathroom sub-scene. Sends characters to the spots that the player taps, plays the room's sounds, and turns the camera
/// away while the toilet is in use.
/// </summary>
sealed class BathroomController : AbstractSceneController<BathroomController>
{
    enum TimeoutAction { None, Wave, Sink, Toilet, Bathtub, ParentTub, ParentPee, ParentLeave }

    public SoundSource oneShotAudio = null!;
    public SoundSource loopAudio = null!;
    public SoundSource waterLoopAudio = null!;
    public BathroomSpots spots = null!;
    public BathroomKid kid = null!;
    public ParentVisitController parentVisits = null!;

    /// <summary>Focus point of the camera while the toilet is in use.</summary>
    public Transform cameraPosPrivacy = null!;

    public ToiletEffects toiletEffects = null!;

    readonly BathroomDispatcher dispatcher;
    int numWaterLoopsActive;

    public BathroomController() => dispatcher = new(this);

    public RoomBounds Dimensions { get; set; }

    CameraEffects CameraEffects => Camera.GetCameraOf(this).RequireInParents<CameraEffects>();

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        CancelTimeOut();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        InviteToPlay();
    }

    void InviteToPlay()
    {
        // If the player has left the kid in the bathtub on the last visit, he stays there.
        if (kid.Seat == spots.Bathtub.OccupyPeg) return;
        if (kid.Seat is null) kid.TurnToCamera();
        kid.WalkToSpot(spots.Toilet, kid.HaveToPee);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        EngagePrivacyCamera(engage: false);
        spots.Sink.StopWashingHands();
    }

    /// <summary>Restarts the idle timer. When the timer elapses, the player gets a prompt.</summary>
    public void CancelTimeOut() => ResetTimeout();

    public void PlayAudio(SoundClip? clip) => oneShotAudio.PlayOneShot(clip);

    /// <summary>Plays a random one of the given sound clips, and returns it.</summary>
    public SoundClip PlayAny(SoundClip[] clips)
    {
        var clip = GameRandom.Pick(clips);
        PlayAudio(clip);
        return clip;
    }

    /// <summary>Loops a sound clip until <see cref="StopAudioLoop"/> is called.</summary>
    public void PlayAudioLoop(SoundClip clip) => StartLoop(loopAudio, clip);

    static void StartLoop(SoundSource source, SoundClip clip)
    {
        source.Loops = true;
        source.Clip = clip;
        source.Play();
    }

    public void StopAudioLoop() => loopAudio.Stop();

    /// <summary>
    /// Starts the sound of running water, which loops until all water taps are off. Called when a water tap is turned on.
    /// </summary>
    public void PlayWaterAudioLoop(SoundClip clip)
    {
        numWaterLoopsActive++;
        if (numWaterLoopsActive > 1) return;
        StartLoop(waterLoopAudio, clip);
    }

    /// <summary>Stops the sound of running water, unless another water tap is still on. Called when a water tap is turned off.</summary>
    public void StopWaterAudioLoop()
    {
        numWaterLoopsActive = Math.Max(numWaterLoopsActive - 1, 0);
        if (numWaterLoopsActive == 0) waterLoopAudio.Stop();
    }

    /// <summary>Calls a nearby character to a spot in the bathroom, such as the sink. Returns false if no character is available.</summary>
    public bool BeckonCharacter(BathroomSpot spot) => dispatcher.BeckonCharacter(spot);

    /// <summary>Sends a character to the toilet or the bathtub. Returns false if neither is free and nearby.</summary>
    public bool FindASpotToGoTo(BathroomCharacter character) => dispatcher.FindASpotToGoTo(character);

    /// <summary>Called when a character is put on any snap peg. If the peg is in the bathtub, the water splashes and foams up.</summary>
    public void CharacterSnapped(BaseSnapPeg peg)
    {
        if (peg != spots.Bathtub.OccupyPeg) return;
        spots.Bathtub.Splash();
        spots.Bathtub.TurnOffFaucet();
        spots.Bathtub.BubbleUp();
    }

    /// <summary>Turns the camera away from the toilet for privacy, or back again.</summary>
    /// <param name="engage">True to turn away, false to turn back.</param>
    public void EngagePrivacyCamera(bool engage)
    {
        if (engage && IsActiveScene) LookAwayFromToilet();
        else CameraEffects.ResetCamera();
        if (engage) toiletEffects.TurnDuckAway();
        else toiletEffects.Reset();
    }

    void LookAwayFromToilet()
    {
        const float ViewWidth = 11;
        const float MaxZoomSeconds = 15;
        CameraEffects.ZoomFocus(cameraPosPrivacy.Position, ViewWidth / Camera.GetCameraOf(this).Aspect, MaxZoomSeconds);
    }

    /// <summary>Makes the character at the sink stop washing their hands. Called when the hand-washing game closes.</summary>
    public void EndHandwashing()
    {
        const float CheerDelay = 1.5f;
        spots.Sink.User?.FinishWashing();
        After(CheerDelay, MakeKidCheer);
    }

    void MakeKidCheer()
    {
        bool isOnToilet = kid.State == BathroomCharacterState.OnToilet;
        if (!kid.IsDragged && !kid.Motions.IsMoving && !isOnToilet) kid.Cheer();
    }

    public override void HandleTimeOut()
    {
        if (spots.Sink.IsWashingHands || kid.isPerformingInteraction || kid.IsDragged) return;
        var prompt = spots.Sink.User == kid ? TimeoutAction.Sink : GetAvailablePrompts().RandomElement();
        switch (prompt)
        {
            case TimeoutAction.Wave: kid.Greet(Camera.GetCameraOf(this).Transform); break;
            case TimeoutAction.Sink: spots.Sink.Signal(); break;
            case TimeoutAction.Toilet: spots.Toilet.Signal(); break;
            case TimeoutAction.Bathtub: spots.Bathtub.Signal(); break;
            case TimeoutAction.ParentTub: parentVisits.SendParentToBath(); break;
            case TimeoutAction.ParentPee: parentVisits.SendParentToToilet(); break;
            case TimeoutAction.ParentLeave: parentVisits.SendParentAway(); break;
        }
    }

    IEnumerable<TimeoutAction> GetAvailablePrompts()
    {
        if (kid.State == BathroomCharacterState.Idle && !kid.IsWalking()) yield return TimeoutAction.Wave;
        if (parentVisits.Parent is { } parent)
        {
            bool isParentFree = parent is { State: BathroomCharacterState.Idle, IsBusy: false } && parent.CanWalk();
            if (isParentFree) yield return TimeoutAction.ParentLeave;
        }
        else
        {
            if (spots.Bathtub.User == kid) yield return TimeoutAction.ParentTub;
            if (spots.Toilet.User != kid) yield return TimeoutAction.ParentPee;
        }
        if (!spots.Toilet.IsOccupied) yield return TimeoutAction.Toilet;
        if (!spots.Sink.IsOccupied) yield return TimeoutAction.Sink;
        if (!spots.Bathtub.IsOccupied) yield return TimeoutAction.Bathtub;
    }
}
