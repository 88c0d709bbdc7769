using static Mobbi.PlayHouse.BathroomCharacterState;

namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for characters in the bathroom, who walk and hop to spots such as the sink. Their state and their reactions to taps depend on
/// the snap peg they stand or sit on.
/// </summary>
class BathroomCharacter : BathroomPerformer
{
    /// <summary>Physics layer of the water in the bathtub.</summary>
    public const int WaterLayer = 4;

    const float HopSeconds = .4f;

    /// <summary>Whether the character still has to wash its hands after using the toilet.</summary>
    public bool needsToWash;

    /// <summary>Whether the character still has to dry off after a bath.</summary>
    public bool needsToDry;

    Coroutine? toiletVisit;
    BathroomSpot? currentSpot;
    BaseSnapPeg? dragStartPeg;
    bool isDroppedOverTub;

    BathroomSpots Spots => room.spots;

    public override void OnTap(PointerEvent eventData)
    {
        // Repeated taps must not send a character back to the toilet or the bathtub on its way to wash its hands or dry off.
        bool isOnWayToSpot = Motions.IsMoving && currentSpot is not null;
        if (isPerformingInteraction || isOnWayToSpot || !CanWalk()) return;
        StopTask();
        Motions.Stop();
        UpdateState();
        ReleaseExpression();
        float roll = GameRandom.NextValue;
        switch (State)
        {
            case Idle: ReactWhileStanding(roll); break;
            case InBath: PlayReaction(roll, usual: SplashInBath, occasional: () => Sing(CameraFocalPoint)); break;
            case OnStool: Chat(); break;
            case AtSink: WashHands(); break;
        }
    }

    void ReactWhileStanding(float roll)
    {
        if (Motions.IsMoving || room.FindASpotToGoTo(this)) return;
        PlayReaction(roll, usual: Tickle, occasional: () => Greet(CameraFocalPoint));
    }

    /// <summary>Plays a random reaction to a tap: mostly the usual one, sometimes the occasional one or a fart.</summary>
    /// <param name="roll">Random value from 0 to 1 that selects the reaction.</param>
    void PlayReaction(float roll, Action usual, Action occasional)
    {
        const float UsualReactionLimit = .7f;
        const float OccasionalReactionLimit = .85f;
        if (roll < UsualReactionLimit) usual();
        else if (roll < OccasionalReactionLimit) occasional();
        else Fart();
    }

    /// <summary>
    /// Updates the character's state from its snap peg, and starts the activity of that state, such as using the toilet or drying off.
    /// </summary>
    public void UpdateState()
    {
        var previousState = State;
        room.CancelTimeOut();
        State = GetStateOn(Seat);
        StartActivity(hasJustSatDown: State != previousState);
    }

    BathroomCharacterState GetStateOn(BaseSnapPeg? peg)
    {
        if (peg is null) return Idle;
        if (peg == Spots.Toilet.OccupyPeg) return OnToilet;
        if (peg == Spots.Sink.OccupyPeg) return AtSink;
        if (peg == Spots.Bathtub.OccupyPeg) return InBath;
        return peg == Spots.Stool.OccupyPeg ? OnStool : Idle;
    }

    void StartActivity(bool hasJustSatDown)
    {
        switch (State)
        {
            case OnToilet when hasJustSatDown: Restart(ref toiletVisit, UseTheToiletRoutine()); break;
            case InBath: needsToDry = true; break;
            case Idle when needsToDry: GoToDryOff(); break;
        }
    }

    IEnumerator<Wait> UseTheToiletRoutine()
    {
        StopPerformance();
        isPerformingInteraction = true;
        needsToWash = true;
        room.EngagePrivacyCamera(engage: true);
        try
        {
            foreach (var pause in new ToiletSounds(room, voice).PlayRandomSequence()) yield return pause;
        }
        finally { EndPrivacy(); }
        HopOffToilet();
    }

    void EndPrivacy()
    {
        // The room is inactive if the player has returned to the menu in the meantime.
        if (!room.IsActiveAndEnabled) return;
        room.StopAudioLoop();
        room.EngagePrivacyCamera(engage: false);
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

    void BeginHop()
    {
        State = Jumping;
        isPerformingInteraction = true;
        room.PlayAudio(voice.jumpClip);
    }

    void GoToDryOff()
    {
        needsToDry = false;
        WalkToSpot(Spots.Rug, DryOff);
    }

    /// <summary>
    /// Makes the character walk up to a spot, such as the toilet. Returns false if the character is busy or the spot is taken.
    /// </summary>
    /// <param name="callback">Called on arrival.</param>
    public bool WalkToSpot(BathroomSpot spot, Action? callback)
    {
        if (isPerformingInteraction || !CanWalk()) return false;
        if (!spot.IsFreeFor(this))
        {
            GiveUpWashingAndDrying();
            return false;
        }
        Motions.Stop();
        DeOccupyCurrentSpot();
        // The character only stands in front of the toilet and the bathtub. It occupies them when it hops onto them.
        if (spot.Type is not (BathroomSpotType.Toilet or BathroomSpotType.Bathtub)) OccupySpot(spot);
        State = Idle;
        return StartWalkTo(spot, callback);
    }

    /// <summary>Starts the character's walk to a spot in the bathroom. If the walk is interrupted, the spot becomes free again.</summary>
    bool StartWalkTo(BathroomSpot spot, Action? callback)
    {
        bool hasArrived = false;
        return Motions.GoTo(spot.TravelPoint.Position, callback: HandleArrival, doAlways: LeaveSpotIfInterrupted);

        void HandleArrival()
        {
            hasArrived = true;
            callback?.Invoke();
        }

        void LeaveSpotIfInterrupted()
        {
            if (!hasArrived) DeOccupyCurrentSpot();
        }
    }

    void GiveUpWashingAndDrying()
    {
        needsToWash = false;
        needsToDry = false;
        if (Seat is null) TurnToCamera();
    }

    void OccupySpot(BathroomSpot spot)
    {
        currentSpot = spot;
        spot.SetOccupant(this);
    }

    /// <summary>Makes the character walk to the sink and occupy the spot in front of it.</summary>
    /// <param name="onComplete">Called on arrival, unless another character has taken the spot in the meantime.</param>
    public void WalkToSink(Action? onComplete = null) => WalkToSpot(Spots.Sink, () =>
    {
        SitOn(Spots.Sink.OccupyPeg);
        if (Seat is null) DeOccupyCurrentSpot();
        UpdateState();
        if (State == AtSink) onComplete?.Invoke();
    });

    /// <summary>Makes the character hop onto a spot, such as the toilet, unless the character is busy or the spot is taken.</summary>
    /// <param name="callback">Called when the character has sat down on the spot.</param>
    public void HopToSpot(BathroomSpot spot, Action? callback = null)
    {
        bool isTaken = spot.User is not null && spot.User != this;
        if (isPerformingInteraction || State == Jumping || isTaken || !CanWalk()) return;
        JumpOntoSpot(spot, callback);
    }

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

    void EndHop()
    {
        isPerformingInteraction = false;
        if (Seat is null) State = Invalid;
        else UpdateState();
    }

    public void DeOccupyCurrentSpot()
    {
        if (currentSpot?.Occupant == this) currentSpot.RemoveOccupant();
        currentSpot = null;
    }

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

    public override void TurnToCamera()
    {
        if (!Motions.IsMoving && State is not (OnToilet or InBath or OnStool)) base.TurnToCamera();
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(Spots.Rug.TravelPoint.Position);

    protected override void HandleOnDragBegin(PointerEvent pointer)
    {
        base.HandleOnDragBegin(pointer);
        dragStartPeg = Seat;
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.SetPose(room.Dimensions.ClampPosition(position), rotation);

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        base.HandleOnDragEnd(pointer);
        if (isInAir || Seat is not null) return;
        if (IsReleasedOver(Spots.Toilet)) HopToSpot(Spots.Toilet);
        else if (IsReleasedOver(Spots.Bathtub)) HopToSpot(Spots.Bathtub);
        else if (IsReleasedOver(Spots.Sink)) WalkToSink();

        bool IsReleasedOver(BathroomSpot spot) => spot.OccupyPeg != dragStartPeg && spot.IsUnderPointer(pointer);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        // The drag may still turn out to be a tap, and OnTap depends on the state before the drag.
        IsDragged = false;
        if (!isInAir) UpdateState();
        base.DragEnd(eventData);
    }

    public override void Drop()
    {
        var tub = Spots.Bathtub;
        isDroppedOverTub = CheckReleaseOverTub() && TryReserve(tub.OccupyPeg);
        if (isDroppedOverTub) Transform.Position = tub.OccupyPeg.Transform.Position with { Y = Transform.Position.Y };
        base.Drop();
    }

    bool CheckReleaseOverTub() => !Spots.Bathtub.IsOccupied && this.IsHighAbove(WaterLayer, Spots.Bathtub.OccupyPeg);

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

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        StopPerformance();
        toiletVisit?.Stop();
        ReleaseExpression();
        DeOccupyCurrentSpot();
        isPerformingInteraction = false;
        isDroppedOverTub = false;
        if (State is OnToilet or Jumping or Drying) State = Invalid;
    }
}
