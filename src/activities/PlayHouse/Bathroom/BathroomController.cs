namespace Mobbi.PlayHouse;

/// <summary>
/// Runs the bathroom: sends figures to the spots that the child taps, plays the room's sounds, and looks away from the toilet.
/// </summary>
sealed class BathroomController : AbstractSceneController<BathroomController>
{
    enum TimeoutAction { None, Wave, Sink, Toilet, Bathtub, ParentTub, ParentPee, ParentLeave }

    public SoundSource oneShotAudio = null!;
    public SoundSource loopAudio = null!;
    public SoundSource waterLoopAudio = null!;
    public BathroomSpots spots = null!;
    public BathroomKid kid = null!;
    public ParentVisits visits = null!;

    /// <summary>What the camera turns to while somebody uses the toilet.</summary>
    public Transform cameraPosPrivacy = null!;

    public ToiletEffects toiletEffects = null!;

    int numWaterLoopsActive;

    public RoomBounds Dimensions { get; set; }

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

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        EngagePrivacyCamera(false);
        if (spots.Sink.handwashingActivity.IsOpen) spots.Sink.handwashingActivity.ExitHandWashing();
    }

    /// <summary>The next invitation comes a whole period from now.</summary>
    public void CancelTimeOut() => ResetTimeout();

    public void PlayAudio(SoundClip? clip) => oneShotAudio.PlayOneShot(clip);

    /// <summary>Goes round until <see cref="StopAudioLoop"/>.</summary>
    public void PlayAudioLoop(SoundClip clip)
    {
        loopAudio.Loops = true;
        loopAudio.Clip = clip;
        loopAudio.Play();
    }

    public void StopAudioLoop() => loopAudio.Stop();

    /// <summary>One more faucet runs. Water is heard for as long as any does.</summary>
    public void PlayWaterAudioLoop(SoundClip clip)
    {
        if (numWaterLoopsActive++ > 0) return;
        waterLoopAudio.Loops = true;
        waterLoopAudio.Clip = clip;
        waterLoopAudio.Play();
    }

    public void StopWaterAudioLoop()
    {
        numWaterLoopsActive = Math.Max(numWaterLoopsActive - 1, 0);
        if (numWaterLoopsActive == 0) waterLoopAudio.Stop();
    }

    /// <summary>Sends whoever is near to a spot. False if nobody goes.</summary>
    public bool BeckonCharacter(BathroomSpot spot) => spot.Type switch
    {
        BathroomSpotType.Toilet => BeckonToToilet(FindNearestCharacter(spot)),
        BathroomSpotType.Bathtub => PutNearbyCharacterInBath(FindNearestCharacter(spot)),
        BathroomSpotType.Sink => BeckonToSink(),
        _ => false,
    };

    public bool FindASpotToGoTo(BathroomCharacter character) =>
        PutNearbyCharacterOnToilet(character) || PutNearbyCharacterInBath(character);

    public void CharacterSnapped(BaseSnapPeg peg)
    {
        if (peg != spots.Bathtub.OccupyPeg) return;
        spots.Bathtub.Splash();
        spots.Bathtub.TurnOffFaucet();
        spots.Bathtub.BubbleUp();
    }

    public void EngagePrivacyCamera(bool engage)
    {
        var camera = Camera.For(this);
        var effects = camera.RequireAbove<CameraEffects>();
        if (engage && IsActiveScene) effects.ZoomFocus(cameraPosPrivacy.Position, 11 / camera.Aspect, 15);
        else effects.ResetCamera();
        if (engage) toiletEffects.Begin();
        else toiletEffects.End();
    }

    public void EndHandwashing()
    {
        spots.Sink.Visitor?.FinishWashing();
        After(1.5f, () =>
        {
            // By now it may be in the air, or on the toilet again.
            if (!kid.IsDragged && !kid.Motions.IsUnderWay && kid.State != BathroomCharacterState.OnToilet) kid.Cheer();
        });
    }

    public override void HandleTimeOut()
    {
        if (spots.Sink.handwashingActivity.IsOpen || kid.isPerformingInteraction || kid.IsDragged) return;
        switch (spots.Sink.Visitor == kid ? TimeoutAction.Sink : AvailablePrompts().RandomElement())
        {
            case TimeoutAction.Wave: kid.Greet(Camera.For(this).Transform); break;
            case TimeoutAction.Sink: spots.Sink.Signal(); break;
            case TimeoutAction.Toilet: spots.Toilet.Signal(); break;
            case TimeoutAction.Bathtub: spots.Bathtub.Signal(); break;
            case TimeoutAction.ParentTub: visits.ComeToBath(); break;
            case TimeoutAction.ParentPee: visits.ComeToToilet(); break;
            case TimeoutAction.ParentLeave: visits.Leave(); break;
        }
    }

    IEnumerable<TimeoutAction> AvailablePrompts()
    {
        if (kid.State == BathroomCharacterState.Idle && !kid.IsWalking()) yield return TimeoutAction.Wave;
        if (visits.Parent is not { } parent)
        {
            if (spots.Bathtub.Visitor == kid) yield return TimeoutAction.ParentTub;
            if (spots.Toilet.Visitor != kid) yield return TimeoutAction.ParentPee;
        }
        else if (parent is { State: BathroomCharacterState.Idle, IsBusy: false } && parent.CanWalk())
            yield return TimeoutAction.ParentLeave;
        if (!spots.Toilet.IsOccupied) yield return TimeoutAction.Toilet;
        if (!spots.Sink.IsOccupied) yield return TimeoutAction.Sink;
        if (!spots.Bathtub.IsOccupied) yield return TimeoutAction.Bathtub;
    }

    void InviteToPlay()
    {
        // Left in the tub, he is still there when the child comes back.
        if (kid.Seat == spots.Bathtub.OccupyPeg) return;
        if (kid.Seat is null) kid.TurnToCamera();
        kid.WalkToSpot(spots.Toilet, kid.HaveToPee);
    }

    BathroomCharacter FindNearestCharacter(Component target)
    {
        float Distance(Component figure) => Vector3.Distance(figure.Transform.Position, target.Transform.Position);
        return visits.Parent is { } parent && Distance(parent) < Distance(kid) ? parent : kid;
    }

    BathroomCharacter? FindDirtyCharacter() =>
        new[] { kid,
        visits.Parent }.FirstOrDefault(static character => character is { needsToWash: true, State: BathroomCharacterState.Idle });

    bool PutNearbyCharacterOnToilet(BathroomCharacter character)
    {
        if (spots.Toilet.OccupyPeg.AttachedItem is not null || !spots.Toilet.WithinProximity(character.Transform)) return false;
        character.HopToSpot(spots.Toilet);
        return true;
    }

    bool PutNearbyCharacterInBath(BathroomCharacter character)
    {
        if (spots.Bathtub.IsOccupied || !spots.Bathtub.WithinProximity(character.Transform) || character.isPerformingInteraction)
            return false;
        character.HopToSpot(spots.Bathtub);
        return true;
    }

    bool SendNearbyCharacterToSink(BathroomCharacter character)
    {
        if (!spots.Sink.WithinProximity(character.Transform) || character.State != BathroomCharacterState.Idle) return false;
        character.WalkToSink();
        return true;
    }

    bool BeckonToToilet(BathroomCharacter character)
    {
        if (!character.IsIdle() || character.isPerformingInteraction || !spots.Toilet.WithinProximity(character.Transform)) return false;
        if (character.needsToWash) character.WalkToSink(spots.Sink.Signal);
        else character.HopToSpot(spots.Toilet);
        return true;
    }

    bool BeckonToSink()
    {
        if (FindDirtyCharacter() is not { isPerformingInteraction: false } dirty || !dirty.IsIdle())
            return SendNearbyCharacterToSink(FindNearestCharacter(spots.Bathtub));
        dirty.WalkToSink(dirty.WashHands);
        return true;
    }
}
