using static Mobbi.PlayHouse.BathroomCharacterState;

namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for characters in the bathroom, who walk and hop to its spots, such as the sink. Their state and their reactions to taps
/// depend on the peg (<see cref="BaseSnapPeg"/>) on which they stand or sit.
/// </summary>
class BathroomCharacter : Human
{
    /// <summary>Physics layer of the water in the bathtub.</summary>
    public const int WaterLayer = 4;

    const float HopSeconds = .4f;

    public BathroomController room = null!;
    public BathroomVoice voice = null!;
    public Transform BathtubOccupantFocalPoint = null!;
    public Transform CameraFocalPoint = null!;

    /// <summary>Splashes around the character, shown while it shakes itself dry.</summary>
    public Splash[] splashes = [];

    /// <summary>
    /// Whether an animation or a line of speech is in progress. While this is true, the character ignores taps and does not walk or hop.
    /// </summary>
    public bool isPerformingInteraction;

    /// <summary>Whether the character has used the toilet and has not washed its hands yet.</summary>
    public bool needsToWash;

    /// <summary>Whether the character has taken a bath and has not dried off yet.</summary>
    public bool needsToDry;

    Coroutine? performance;
    Coroutine? toiletVisit;
    BathroomSpot? currentSpot;
    BaseSnapPeg? dragStartPeg;
    bool isDroppedOverTub;

    public BathroomCharacterState State { get; private set; } = Idle;

    BathroomSpots Spots => room.spots;

    public override void OnTap(PointerEvent eventData)
    {
        if (isPerformingInteraction || !CanWalk()) return;
        StopTask();
        Motions.Stop();
        UpdateState();
        ReleaseExpression();
        float roll = GameRandom.NextValue;
        switch (State)
        {
            case Idle: ReactWhileStanding(roll); break;
            case InBath: ReactInBath(roll); break;
            case OnStool: Chat(); break;
            case AtSink: WashHands(); break;
        }
    }

    /// <summary>
    /// Makes the character walk to the front of a spot, such as the toilet. Returns false if the character is busy or the spot is taken.
    /// </summary>
    /// <param name="callback">Called when the character has arrived.</param>
    public bool WalkToSpot(BathroomSpot spot, Action? callback)
    {
        if (isPerformingInteraction || !CanWalk()) return false;
        bool isTaken = spot.IsOccupied && (spot.Occupant != this || spot.OccupyPeg.AttachedItem is not null);
        if (isTaken)
        {
            needsToWash = false;
            needsToDry = false;
            if (Seat is null) TurnToCamera();
            return false;
        }
        Motions.Stop();
        DeOccupyCurrentSpot();
        // The character only stands in front of the toilet and the bathtub. It occupies them when it hops onto them.
        if (spot.Type is not (BathroomSpotType.Toilet or BathroomSpotType.Bathtub)) OccupySpot(spot);
        State = Idle;
        bool hasArrived = false;
        return Motions.GoTo(spot.TravelPoint.Position, callback: () =>
            {
                hasArrived = true;
                callback?.Invoke();
            },
            doAlways: () =>
            {
                if (!hasArrived) DeOccupyCurrentSpot();
            });
    }

    /// <summary>Makes the character walk to the sink and occupy the place in front of it.</summary>
    /// <param name="onComplete">Called on arrival, unless another character has taken the place in the meantime.</param>
    public void WalkToSink(Action? onComplete = null) => WalkToSpot(Spots.Sink, () =>
    {
        SitOn(Spots.Sink.OccupyPeg);
        if (Seat is null) DeOccupyCurrentSpot();
        UpdateState();
        if (State == AtSink) onComplete?.Invoke();
    });

    /// <summary>Makes the character hop onto a spot, such as the toilet, unless the character is busy or the spot is taken.</summary>
    /// <param name="callback">Called when the character sits there.</param>
    public void HopToSpot(BathroomSpot spot, Action? callback = null)
    {
        bool isTaken = spot.Visitor is not null && spot.Visitor != this;
        if (isPerformingInteraction || State == Jumping || isTaken || !CanWalk()) return;
        JumpOntoSpot(spot, callback);
    }

    public void DeOccupyCurrentSpot()
    {
        if (currentSpot?.Occupant == this) currentSpot.RemoveOccupant();
        currentSpot = null;
    }

    /// <summary>
    /// Sets the state that belongs to the character's peg, and starts the activity of that state, such as using the toilet or drying off.
    /// </summary>
    public void UpdateState()
    {
        var previousState = State;
        room.CancelTimeOut();
        State = GetStateOn(Seat);
        if (State == OnToilet && previousState != OnToilet) Restart(ref toiletVisit, UseTheToiletRoutine());
        if (State == InBath) needsToDry = true;
        if (State == Idle && needsToDry) GoToDryOff();
    }

    public void Cheer() => StartPerformance("Happy", voice.cheerClips, seconds: 3, DoneInteraction);

    public void Tickle() => StartPerformance("Tickle", voice.laughClips, seconds: 3, DoneInteraction);

    public void SplashInBath()
    {
        Spots.Bathtub.Splash();
        StartPerformance("Splash", voice.laughClips, seconds: 1.5f, DoneInteraction);
    }

    public void Question(Transform focalPoint)
    {
        ExpressionChange(HumanExpression.Surprised, seconds: 3.5f);
        SetTemporaryObjectOfInterest(focalPoint, timeOut: 2, overrideCurrent: true);
        PlayVoice(voice.questionClips);
    }

    public void Urgent() => PlayVoice(voice.urgentClips);

    public void WashHands()
    {
        needsToWash = false;
        Transform.SetPose(Spots.Sink.OccupyPeg.Transform.Position, Spots.Sink.OccupyPeg.Transform.Rotation);
        Spots.Sink.WashHands();
    }

    public void FinishWashing()
    {
        needsToWash = false;
        ToIdle();
        TurnToCamera();
    }

    public void HaveToPee()
    {
        room.CancelTimeOut();
        StartPerformance(ShowNeedToPee(), DoneInteractionWithoutCamera);
    }

    public void Greet(Transform point)
    {
        WaveAt(point);
        PlayVoice(voice.greetingClips);
        KeepBusy(3);
    }

    public void Sing(Transform focalPoint) => SpeakTo(voice.singClips, focalPoint);

    public void Chat() => SpeakTo(voice.bathChatClips, BathtubOccupantFocalPoint, DoneInteractionWithoutCamera);

    public void Fart()
    {
        ExpressionChange(HumanExpression.Surprised, seconds: 2);
        PlayVoice(voice.fartClips);
        SetTemporaryObjectOfInterest(CameraFocalPoint, timeOut: 2, overrideCurrent: true);
        if (State == InBath) Spots.Bathtub.ShootBubbles();
        KeepBusy(2, () =>
        {
            DoneInteraction();
            FartReaction();
        });
    }

    public void DryOff() => StartPerformance(ShakeDry());

    public override void Drop()
    {
        var tub = Spots.Bathtub;
        isDroppedOverTub = CheckReleaseOverTub() && TryReserve(tub.OccupyPeg);
        if (isDroppedOverTub) Transform.Position = tub.OccupyPeg.Transform.Position with { Y = Transform.Position.Y };
        base.Drop();
    }

    public override void Land()
    {
        if (isDroppedOverTub)
        {
            isDroppedOverTub = false;
            animator.ResetTrigger(landHash);
            SitOn(Spots.Bathtub.OccupyPeg);
            SplashInBath();
        }
        else base.Land();
        UpdateState();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        // The drag may still turn out to be a tap, and OnTap depends on the state before the drag.
        IsDragged = false;
        if (!isInAir) UpdateState();
        base.DragEnd(eventData);
    }

    protected override void HandleOnDragBegin(PointerEvent pointer)
    {
        base.HandleOnDragBegin(pointer);
        dragStartPeg = Seat;
    }

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        base.HandleOnDragEnd(pointer);
        if (isInAir || Seat is not null || IsClumsyTap(pointer)) return;
        if (IsReleasedOver(Spots.Toilet)) HopToSpot(Spots.Toilet);
        else if (IsReleasedOver(Spots.Bathtub)) HopToSpot(Spots.Bathtub);
        else if (IsReleasedOver(Spots.Sink)) WalkToSink();

        bool IsReleasedOver(BathroomSpot spot) => spot.OccupyPeg != dragStartPeg && spot.IsUnderPointer(pointer);
    }

    public override void TurnToCamera()
    {
        if (!Motions.IsMoving && State is not (OnToilet or InBath or OnStool)) base.TurnToCamera();
    }

    /// <summary>Plays the character's reaction after a fart. Does nothing by default.</summary>
    protected virtual void FartReaction()
    {
        float seconds = PlayRandomClip(voice.laughClips);
        ExpressionChange(HumanExpression.Pleased, seconds);
        KeepBusy(seconds, DoneInteraction);
    }

    /// <summary>Marks the character as busy, so that it ignores taps and does not walk or hop.</summary>
    /// <param name="seconds">Duration in seconds.</param>
    /// <param name="onComplete">Called when the character is no longer busy.</param>
    protected void KeepBusy(float seconds, Action? onComplete = null) => StartPerformance(Pause(seconds), onComplete);

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.SetPose(room.Dimensions.ClampPosition(position), rotation);

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(Spots.Rug.TravelPoint.Position);

    protected override void HandleRelease()
    {
        base.HandleRelease();
        performance?.Stop();
        toiletVisit?.Stop();
        ReleaseExpression();
        DeOccupyCurrentSpot();
        isPerformingInteraction = false;
        isDroppedOverTub = false;
        if (State is OnToilet or Jumping or Drying) State = Invalid;
    }

    void ReactWhileStanding(float roll)
    {
        if (Motions.IsMoving || room.FindASpotToGoTo(this)) return;
        if (roll < .7f) Tickle();
        else if (roll < .85f) Greet(CameraFocalPoint);
        else Fart();
    }

    void ReactInBath(float roll)
    {
        if (roll < .7f) SplashInBath();
        else if (roll < .85f) Sing(CameraFocalPoint);
        else Fart();
    }

    BathroomCharacterState GetStateOn(BaseSnapPeg? peg)
    {
        if (peg is null) return Idle;
        if (peg == Spots.Toilet.OccupyPeg) return OnToilet;
        if (peg == Spots.Sink.OccupyPeg) return AtSink;
        if (peg == Spots.Bathtub.OccupyPeg) return InBath;
        return peg == Spots.Stool.OccupyPeg ? OnStool : Idle;
    }

    void GoToDryOff()
    {
        needsToDry = false;
        WalkToSpot(Spots.Rug, DryOff);
    }

    void OccupySpot(BathroomSpot spot)
    {
        currentSpot = spot;
        spot.SetOccupant(this);
    }

    bool CheckReleaseOverTub() => !Spots.Bathtub.IsOccupied && this.IsHighAbove(WaterLayer, Spots.Bathtub.OccupyPeg);

    void JumpOntoSpot(BathroomSpot spot, Action? callback)
    {
        Motions.Stop();
        DeOccupyCurrentSpot();
        BeginHop();
        float height = spot.JumpPoint.Position.Y - spot.TravelPoint.Position.Y;
        HopStyle style = new(HopSeconds, height / Transform.Scale.Y, Trigger: "JumpToSit");
        Motions.HopOnto(spot.OccupyPeg, () => OccupySpot(spot), style: style, doAlways: () =>
        {
            EndHop();
            if (Seat == spot.OccupyPeg) callback?.Invoke();
        });
    }

    void BeginHop()
    {
        State = Jumping;
        isPerformingInteraction = true;
        room.PlayAudio(voice.jumpClip);
    }

    void EndHop()
    {
        isPerformingInteraction = false;
        if (Seat is null) State = Invalid;
        else UpdateState();
    }

    /// <summary>Plays a random clip and returns its duration in seconds. Blocks until the clip has been synthesised.</summary>
    float PlayRandomClip(SoundClip[] clips)
    {
        var clip = GameRandom.Pick(clips);
        room.PlayAudio(clip);
        return clip.Duration();
    }

    /// <summary>
    /// Plays a random clip. Unlike <see cref="PlayRandomClip"/>, this method does not block until the clip has been synthesised.
    /// </summary>
    void PlayVoice(SoundClip[] clips) => room.PlayAudio(GameRandom.Pick(clips));

    void SpeakTo(SoundClip[] clips, Transform listener, Action? onComplete = null)
    {
        float seconds = PlayRandomClip(clips);
        ExpressionChange(HumanExpression.Singing, seconds);
        SetTemporaryObjectOfInterest(listener, seconds, overrideCurrent: true);
        KeepBusy(seconds, onComplete);
    }

    /// <summary>Plays an animation and a random sound clip. The character is busy for the given duration in seconds.</summary>
    void StartPerformance(string trigger, SoundClip[] clips, float seconds, Action onComplete)
    {
        this.StartNow(trigger);
        PlayVoice(clips);
        KeepBusy(seconds, onComplete);
    }

    /// <summary>
    /// Runs a coroutine during which the character counts as busy. Replaces the previous coroutine that was started in this way.
    /// </summary>
    void StartPerformance(IEnumerator<Wait> steps, Action? onComplete = null) => Restart(ref performance, RunSteps(steps, onComplete));

    static IEnumerator<Wait> Pause(float seconds)
    {
        yield return Wait.Seconds(seconds);
    }

    IEnumerator<Wait> RunSteps(IEnumerator<Wait> steps, Action? onComplete)
    {
        isPerformingInteraction = true;
        yield return Wait.For(steps);
        isPerformingInteraction = false;
        if (State == Drying) State = Idle;
        onComplete?.Invoke();
    }

    void DoneInteractionWithoutCamera() => room.CancelTimeOut();

    void DoneInteraction()
    {
        DoneInteractionWithoutCamera();
        TurnToCamera();
    }

    IEnumerator<Wait> ShowNeedToPee()
    {
        ExpressionChange(HumanExpression.Surprised, seconds: 3);
        base.TurnToCamera();
        this.SetTriggerBriefly("NeedToPee", resetAfter: 3);
        yield return Wait.Seconds(.9f);
        PlayVoice(voice.needToPeeClips);
        yield return Wait.Seconds(2.1f);
    }

    IEnumerator<Wait> ShakeDry()
    {
        State = Drying;
        base.TurnToCamera();
        for (int shake = 0; shake < 2; shake++)
        {
            yield return Wait.Seconds(.6f);
            this.StartNow("Shake");
            yield return Wait.Seconds(1);
            room.PlayAudio(GameRandom.Pick(Spots.Bathtub.SplashClips));
            foreach (var splash in splashes) splash.ShowSplash();
            if (shake == 0) Spots.Rug.Dry();
        }
    }

    IEnumerator<Wait> UseTheToiletRoutine()
    {
        performance?.Stop();
        isPerformingInteraction = true;
        needsToWash = true;
        room.EngagePrivacyCamera(true);
        try
        {
            foreach (var pause in PlayToiletSounds()) yield return pause;
        }
        finally
        {
            // The room is inactive if the player has returned to the menu in the meantime.
            if (room.IsActiveAndEnabled)
            {
                room.StopAudioLoop();
                room.EngagePrivacyCamera(false);
            }
        }
        HopOffToilet();
    }

    /// <summary>
    /// Plays one of three random sequences of sounds and effects for a character on the toilet. Yields the delay before each next step, in
    /// seconds.
    /// </summary>
    IEnumerable<Wait> PlayToiletSounds()
    {
        var sequence = GameRandom.Range(0, 3) switch
        {
            0 => WhistleOnToilet(),
            1 => StrainOnToilet(),
            _ => PeeForLongTime(),
        };
        foreach (var pause in sequence) yield return pause;
        yield return Wait.Seconds(PlayRandomClip(voice.reliefClips));
    }

    IEnumerable<Wait> WhistleOnToilet()
    {
        room.toiletEffects.PlayNotes();
        yield return Wait.Seconds(PlayRandomClip(voice.whistleClips));
        room.toiletEffects.ShowPlop();
        yield return Wait.Seconds(PlayRandomClip(voice.toiletPlopClips));
    }

    IEnumerable<Wait> StrainOnToilet()
    {
        float effortSeconds = PlayRandomClip(voice.toiletEffortClips);
        yield return Wait.Seconds(effortSeconds / 2);
        PlayVoice(voice.fartClips);
        room.toiletEffects.ShowStink();
        yield return Wait.Seconds(effortSeconds / 2);
        room.toiletEffects.ShowPlop();
        yield return Wait.Seconds(PlayRandomClip(voice.toiletPlopClips));
    }

    IEnumerable<Wait> PeeForLongTime()
    {
        SoundClip startClip = voice.peeClips[0], loopClip = voice.peeClips[1], endClip = voice.peeClips[2];
        room.toiletEffects.ShowPlop();
        yield return Wait.Seconds(PlayRandomClip([startClip]));
        room.PlayAudioLoop(loopClip);
        yield return Wait.Seconds(loopClip.Duration());
        room.toiletEffects.ShowPlop();
        yield return Wait.Seconds(loopClip.Duration());
        room.StopAudioLoop();
        yield return Wait.Seconds(PlayRandomClip([endClip]));
    }

    void HopOffToilet()
    {
        DeOccupyCurrentSpot();
        BeginHop();
        HopStyle style = new(HopSeconds, 1 / Transform.Scale.Y);
        Motions.HopTo(Spots.Toilet.TravelPoint, style: style, callback: () =>
        {
            State = Idle;
            isPerformingInteraction = false;
            WalkToSink(Spots.Sink.Signal);
        });
    }
}
