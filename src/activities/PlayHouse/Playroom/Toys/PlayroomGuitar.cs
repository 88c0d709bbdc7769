namespace Mobbi.PlayHouse;

/// <summary>
/// Component for a guitar in the playroom. A kid who receives it plays while the other kids dance. If the player releases it away from all
/// kids, it flies back to its resting place.
/// </summary>
sealed class PlayroomGuitar : Component, IPointerDown, IPointerUp, IDragBegin, IDrag
{
    /// <summary>Maximum duration of a touch that counts as a tap on the guitar, in seconds.</summary>
    const float MaxTapSeconds = .15f;

    /// <summary>Duration of the music after a tap on the guitar, or after a kid has received it, in seconds.</summary>
    const float TuneSeconds = 4;

    const float FlightSeconds = .65f;

    const float ArcHeight = 1.4f;

    public PlayroomController room = null!;
    public SoundSource aSource = null!;

    /// <summary>Place in the room to which the guitar returns when no kid holds it.</summary>
    public Transform origin = null!;

    public float dragZ = -3.5f;
    public float floorLevel;

    Coroutine? moving;
    Coroutine? playing;

    /// <summary>Kid who holds the guitar, or to whom it is flying, or null.</summary>
    PlayroomKid? snapKid;

    /// <summary>Current drag, or null.</summary>
    GuitarDrag? drag;

    double pointerDownTime;

    /// <summary>Whether a kid holds the guitar.</summary>
    public bool IsSnapped { get; private set; }

    public bool IsPlaying { get; private set; }

    public bool IsDragging => drag is not null;

    public void OnPointerDown(PointerEvent pointer)
    {
        playing?.Stop();
        pointerDownTime = Time.Now;
        if (IsSnapped) PlayingGuitar(true);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        bool isTap = Time.Now - pointerDownTime < MaxTapSeconds;
        bool wasMoving = IsDragging || moving is { IsRunning: true };
        var kidBelow = IsSnapped ? null : drag?.FindKidBelow(pointer);
        drag = null;
        if (kidBelow is not null) GiveTo(kidBelow);
        if (IsSnapped) StayInHands(playsTune: isTap || kidBelow is not null);
        else if (isTap && CheckForAvailableKid() is { } nearestKid) FollowArc(nearestKid);
        else if (wasMoving)
        {
            ReleaseGuitar();
            if (isTap) PlayLittleStrum();
        }
        else StaticWobble();
    }

    /// <summary>Puts the guitar into the hands of a kid, who starts to play.</summary>
    void GiveTo(PlayroomKid kid)
    {
        ChangeHolder(kid);
        IsSnapped = true;
        PlayingGuitar(true);
    }

    /// <summary>Makes a kid raise its hands for the guitar. The previous holder lets go.</summary>
    void ChangeHolder(PlayroomKid kid)
    {
        StopHoldingGuitar();
        snapKid = kid;
        kid.HoldGuitar(true);
    }

    void StayInHands(bool playsTune)
    {
        moving?.Stop();
        AttachToHands();
        PlayGuitarCoroutine(seconds: playsTune ? TuneSeconds : 0);
    }

    void AttachToHands()
    {
        IsSnapped = true;
        Transform.Parent = snapKid!.GuitarPoint;
        Transform.SetPose(snapKid.GuitarPoint.Position, snapKid.GuitarPoint.Rotation);
    }

    /// <summary>Ends the guitar music after a delay.</summary>
    /// <param name="seconds">Delay in seconds.</param>
    void PlayGuitarCoroutine(float seconds) => After(ref playing, seconds, () => PlayingGuitar(false));

    PlayroomKid? CheckForAvailableKid() => GuitarTakers.FindNearestTo(this);

    /// <summary>Makes the guitar fly to a kid.</summary>
    void FollowArc(PlayroomKid kid)
    {
        ChangeHolder(kid);
        Restart(ref moving, TransformFlights.FlyTo(Transform, kid.GuitarPoint, FlightSeconds, ArcHeight, onComplete: AttachToHands));
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        var holder = snapKid;
        StopHoldingGuitar();
        Restart(ref moving, Dragging(pointer, holder));
    }

    /// <summary>Coroutine that moves the guitar with the finger, and gives it to each kid whom it comes near.</summary>
    IEnumerator<Wait> Dragging(PointerEvent pointer, PlayroomKid? previousHolder)
    {
        drag = new(this, pointer, previousHolder);
        while (drag is not null)
        {
            var pointerPosition = drag.GetPositionUnder(pointer);
            var kid = drag.FindKidWithinReach(pointer, pointerPosition, snapKid);
            bool hasHolderChanged = kid != snapKid;
            if (kid is null)
            {
                if (hasHolderChanged) StopHoldingGuitar();
                drag.MoveTowards(pointerPosition, GuitarDrag.Rotation);
            }
            else
            {
                if (hasHolderChanged) GiveTo(kid);
                drag.MoveTowards(kid.GuitarPoint.Position, kid.GuitarPoint.Rotation);
            }
            yield return Wait.NextFrame;
        }
    }

    public void OnDrag(PointerEvent pointer) { }

    /// <summary>Makes the guitar fly back to its resting place, unless the player is dragging it.</summary>
    public void ReleaseGuitar()
    {
        StopHoldingGuitar();
        if (!IsDragging) Restart(ref moving, ReturnOrigin());
    }

    IEnumerator<Wait> ReturnOrigin() => TransformFlights.FlyTo(Transform, origin, FlightSeconds, ArcHeight);

    public void PlayLittleStrum()
    {
        if (IsPlaying) return;
        aSource.Play();
        After(ref playing, seconds: .85f, aSource.Stop);
    }

    public void StaticWobble()
    {
        if (moving is { IsRunning: true }) return;
        moving = RunCoroutine(GuitarWobble.PlayFrom(origin.Position, Transform));
        PlayLittleStrum();
    }

    /// <summary>Starts or stops the guitar music, and the dance of the other kids.</summary>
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
        playing?.Stop();
        PlayingGuitar(false);
        aSource.Stop();
        snapKid?.HoldGuitar(false);
        snapKid = null;
        IsSnapped = false;
        Transform.Parent = null;
    }
}
