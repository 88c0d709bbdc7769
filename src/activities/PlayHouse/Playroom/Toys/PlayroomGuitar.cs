namespace Mobbi.PlayHouse;

/// <summary>
/// Guitar in the playroom. A kid who is given it plays while the other kids dance. If the player releases it away from all kids, it flies
/// back to its resting place.
/// </summary>
sealed class PlayroomGuitar : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Maximum duration of a tap on the guitar, in seconds.</summary>
    const float MaxTapSeconds = .15f;

    /// <summary>Duration of the tune that a kid plays when given the guitar or when it is tapped, in seconds.</summary>
    const float TuneSeconds = 4;

    const float FlightSeconds = .65f;

    const float ArcHeight = 1.4f;

    public PlayroomController room = null!;
    public SoundSource aSource = null!;

    /// <summary>Resting place of the guitar, to which it returns when no kid is holding it.</summary>
    public Transform origin = null!;

    public float dragZ = -3.5f;
    public float floorLevel;

    /// <summary>Coroutine for the guitar's current movement: a drag, a flight or a wobble.</summary>
    Coroutine? movement;

    /// <summary>Timer that stops the guitar music, or null.</summary>
    Coroutine? musicTimer;

    /// <summary>Kid who is holding the guitar or to whom it is flying, or null.</summary>
    PlayroomKid? snapKid;

    /// <summary>Current drag gesture, or null.</summary>
    GuitarDrag? drag;

    /// <summary>Pointer that is holding the guitar, or null. Other pointers are ignored until it is released.</summary>
    PointerEvent? heldBy;

    double pointerDownTime;

    /// <summary>Whether a kid is holding the guitar.</summary>
    public bool IsSnapped { get; private set; }

    public bool IsPlaying { get; private set; }

    public bool IsDragging => drag is not null;

    bool IsMoving => movement is { IsRunning: true };

    public void OnPointerDown(PointerEvent pointer)
    {
        if (heldBy is { IsDown: true }) return;
        heldBy = pointer;
        musicTimer?.Stop();
        pointerDownTime = Time.Now;
        if (IsSnapped) PlayingGuitar(true);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != heldBy) return;
        heldBy = null;
        bool isTap = Time.Now - pointerDownTime < MaxTapSeconds;
        bool wasMoving = IsDragging || IsMoving;
        var kidBelow = IsSnapped ? null : drag?.FindKidBelow(pointer);
        drag = null;
        if (IsSnapped) StayInHands(shouldPlayTune: isTap);
        else if (kidBelow is not null) DropInHands(kidBelow);
        else if (isTap && CheckForAvailableKid() is { } nearestKid) FollowArc(nearestKid);
        else if (wasMoving) FlyBack(shouldStrum: pointer.MayBeTap);
        else StaticWobble();
    }

    /// <summary>Leaves the released guitar in the hands of the kid who is holding it.</summary>
    /// <param name="shouldPlayTune">Whether the kid plays a short tune. If false, the music stops immediately.</param>
    void StayInHands(bool shouldPlayTune)
    {
        movement?.Stop();
        AttachToHands();
        PlayGuitarCoroutine(seconds: shouldPlayTune ? TuneSeconds : 0);
    }

    void AttachToHands()
    {
        IsSnapped = true;
        Transform.Parent = snapKid!.GuitarPoint;
        Transform.SetPose(snapKid.GuitarPoint.Position, snapKid.GuitarPoint.Rotation);
    }

    /// <summary>Stops the guitar music after a delay.</summary>
    /// <param name="seconds">Delay, in seconds.</param>
    void PlayGuitarCoroutine(float seconds) => After(ref musicTimer, seconds, () => PlayingGuitar(false));

    void DropInHands(PlayroomKid kid)
    {
        GiveTo(kid);
        StayInHands(shouldPlayTune: true);
    }

    /// <summary>Gives the guitar to a kid, who starts to play.</summary>
    void GiveTo(PlayroomKid kid)
    {
        ChangeHolder(kid);
        IsSnapped = true;
        PlayingGuitar(true);
    }

    /// <summary>Makes a kid reach for the guitar and the previous holder let go.</summary>
    void ChangeHolder(PlayroomKid kid)
    {
        StopHoldingGuitar();
        snapKid = kid;
        kid.HoldGuitar(true);
    }

    PlayroomKid? CheckForAvailableKid() => GuitaristSearch.FindNearestTo(this);

    /// <summary>Makes the guitar fly in an arc into a kid's hands.</summary>
    void FollowArc(PlayroomKid kid)
    {
        ChangeHolder(kid);
        Restart(ref movement, TransformFlights.FlyTo(Transform, kid.GuitarPoint, FlightSeconds, ArcHeight, onComplete: AttachToHands));
    }

    void FlyBack(bool shouldStrum)
    {
        ReleaseGuitar();
        if (shouldStrum) PlayLittleStrum();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != heldBy) return;
        var holder = snapKid;
        StopHoldingGuitar();
        Restart(ref movement, Dragging(pointer, previousHolder: holder));
    }

    /// <summary>Coroutine that makes the guitar follow the pointer until the player releases it.</summary>
    IEnumerator<Wait> Dragging(PointerEvent pointer, PlayroomKid? previousHolder)
    {
        drag = new(this, pointer, previousHolder);
        while (drag is not null)
        {
            MoveWithPointer(drag, pointer);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>
    /// Moves the dragged guitar into the hands of a kid within reach, or towards the pointer if there is none. Called every frame.
    /// </summary>
    void MoveWithPointer(GuitarDrag currentDrag, PointerEvent pointer)
    {
        var pointerPosition = currentDrag.GetPositionUnder(pointer);
        var kid = currentDrag.FindKidWithinReach(pointer, pointerPosition, snapKid);
        if (kid is null)
        {
            if (snapKid is not null) StopHoldingGuitar();
            currentDrag.MoveTowards(pointerPosition, GuitarDrag.Rotation);
            return;
        }
        if (kid != snapKid) GiveTo(kid);
        currentDrag.MoveTowards(kid.GuitarPoint.Position, kid.GuitarPoint.Rotation);
    }

    public void OnDrag(PointerEvent pointer) { }

    /// <summary>Takes the guitar from the kid holding it. It flies back to its resting place, unless the player is dragging it.</summary>
    public void ReleaseGuitar()
    {
        StopHoldingGuitar();
        if (!IsDragging) Restart(ref movement, ReturnOrigin());
    }

    IEnumerator<Wait> ReturnOrigin() => TransformFlights.FlyTo(Transform, origin, FlightSeconds, ArcHeight);

    public void PlayLittleStrum()
    {
        const float StrumSeconds = .85f;
        if (IsPlaying) return;
        aSource.Play();
        After(ref musicTimer, StrumSeconds, aSource.Stop);
    }

    public void StaticWobble()
    {
        if (IsMoving) return;
        movement = RunCoroutine(GuitarWobble.PlayFrom(origin.Position, Transform));
        PlayLittleStrum();
    }

    /// <summary>Starts or stops the guitar music and the dancing of the other kids.</summary>
    void PlayingGuitar(bool state)
    {
        if (snapKid is null || state == IsPlaying) return;
        IsPlaying = state;
        snapKid.SetPlayingGuitar(state);
        if (state) aSource.Play();
        else aSource.Stop();
        SetOthersDancing(state);
    }

    void SetOthersDancing(bool isDancing)
    {
        foreach (var kid in room.KidsInScene.Where(kid => kid != snapKid))
        {
            if (!isDancing) kid.StopDancing();
            else if (kid.CanDance) kid.StartDancing(happyAnimation: false);
        }
    }

    void StopHoldingGuitar()
    {
        musicTimer?.Stop();
        PlayingGuitar(false);
        aSource.Stop();
        snapKid?.HoldGuitar(false);
        snapKid = null;
        IsSnapped = false;
        Transform.Parent = null;
    }
}
