namespace Mobbi.PlayHouse;

/// <summary>
/// A kid in the playroom, who is dropped onto couch, slide and horse, dances and plays the guitar. He is on one ride at a time, and a
/// finger that takes him ends it.
/// </summary>
class PlayroomKid : Human
{
    /// <summary>No further than this from the foot of the steps, a tap sends him up.</summary>
    const float StepsTrigger = 1.2f;

    /// <summary>Units a second at which whoever has stood up comes forward to where the others are.</summary>
    const float ShuffleSpeed = 1.5f;

    /// <summary>Led so near to the saddle by the head, he gets on. A share of the picture's height.</summary>
    const float SaddleReach = .15f;

    static readonly Wait cheerDelay = Wait.Seconds(2.8f);

    public PlayroomController room = null!;
    public PlayroomVoice voice = null!;
    public Transform GuitarPoint = null!;
    public KeyCurve stepJump = HouseCurves.Hop;

    /// <summary>The depth at which he is carried.</summary>
    public float dragZ = -2.56f;

    Coroutine? ride;
    Coroutine? cheering;
    Coroutine? calmingDown;
    double nextReactionTime;
    bool wasOnHorse;

    public PlayroomKid()
    {
        Bouncing = new(this);
        Sliding = new(this);
    }

    public CouchBouncing Bouncing { get; }
    public SlideRiding Sliding { get; }

    /// <summary>The resting spot that he is on, or hangs over.</summary>
    public SnapMarker? Marker { get; private set; }

    public bool IsDancing { get; private set; }
    public bool IsHoldingGuitar { get; private set; }
    public bool IsBackflipping { get; private set; }

    /// <summary>He has played the guitar since he took it.</summary>
    public bool IsPlaying { get; set; }

    public bool IsOnCouch => Marker is { } marker && !isDragged && room.bounceCheckMarkers.Contains(marker);
    public bool IsOnHorse => Seat == room.RockingHorseSnapPeg;
    public bool IsOnSlide => Seat == room.SlideStartSnapPeg;

    public bool IsRockingHorseIdle => animator.IsInState("Rocking Horse Start");

    public bool CanDance =>
        !(isDragged || isInAir || Bouncing.IsBouncing || IsBackflipping || IsOnHorse || IsOnSlide || Sliding.IsSliding
            || Sliding.IsBooping);

    public bool CanPlayGuitar => CanDance && !Sliding.IsJumping;

    /// <summary>He is one of the group, which the bear is not.</summary>
    public bool IsInGroup => room.KidsInScene.Contains(this);

    public void Play(SoundClip clip) => room.aSource.PlayOneShot(clip);

    public void PlayHappyAudio() => Play(Chance.Happens(.5f) ? voice.yayClip : voice.woohooClip);

    public void PlayWowAudio(Transform triggerObject)
    {
        SetTemporaryObjectOfInterest(triggerObject, 2, true);
        Play(voice.wowClip);
    }

    /// <summary>Begins a bounce, a slide or a flight, in place of the one that he is on.</summary>
    public void Ride(IEnumerator<Wait> steps) => Restart(ref ride, steps);

    /// <summary>Takes a resting spot, and gives back the one that he had.</summary>
    public void RestOn(SnapMarker? marker)
    {
        if (marker == Marker) return;
        Marker?.AttachedAnimal = null;
        // A drag that leaves a seat for the floor comes by here first: without this he would sit wherever he is put down.
        if (Marker?.SnapPeg is { } peg && peg != Seat) LeavePeg(peg);
        Marker = marker;
        marker?.AttachedAnimal = this;
        marker?.SnapPeg?.ReserveFor(this);
        animator.SetBool("OnCouch", marker is not null && room.bounceCheckMarkers.Contains(marker));
    }

    /// <summary>Gets up and gives back peg, resting spot and landing place, where he is.</summary>
    public void LeaveAllSpots()
    {
        Reservations.ReleaseAll();
        LeaveSeat();
        RestOn(null);
        Transform.Parent = null;
        SetSitPoseActive(false);
        ResetAnimations();
    }

    public void TransitionCompleteWave() => WaveAt(Camera.For(this).Transform);

    public void StartDancing(bool happyAnimation)
    {
        ResetNeckRotations();
        if (!animator.GetBool(isSittingBoolHash) && !Sliding.IsJumping) TurnToCamera();
        if (happyAnimation) this.StartNow("Happy");
        animator.SetBool("Dancing", IsDancing = true);
        Restart(ref cheering, Cheer());
    }

    public void DanceIfRadioIsOn()
    {
        if (room.radio.IsRadioOn && IsInGroup) StartDancing(false);
    }

    public void StopDancing()
    {
        animator.SetBool("Dancing", IsDancing = false);
        cheering?.Stop();
    }

    public void HoldGuitar(bool holding)
    {
        animator.SetBool("HoldingGuitar", IsHoldingGuitar = holding);
        if (!holding)
        {
            animator.SetBool("PlayingGuitar", IsPlaying = false);
            return;
        }
        StopDancing();
        if (animator.GetBool(isSittingBoolHash) || Seat is not null) StandUp();
        TurnToCamera();
        this.StartNow("GrabGuitar");
    }

    public void ReleaseGuitar()
    {
        if (IsHoldingGuitar) room.playroomGuitar.ReleaseGuitar();
    }

    public void StrumGuitar()
    {
        animator.SetBool("PlayingGuitar", true);
        After(.75f, () => animator.SetBool("PlayingGuitar", IsHoldingGuitar && room.playroomGuitar.IsPlaying));
    }

    public void BackflipOffHorse()
    {
        if (!IsBackflipping) Ride(DoBackflip());
    }

    public void RunAway() => Ride(RunningAway());

    public override bool CanLookAround() => IsHoldingGuitar && !IsPlaying || !IsDancing && (base.CanLookAround() || IsRockingHorseIdle);

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, dragZ));

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (Sliding.IsBooping) return;
        base.OnPointerDown(eventData);
        Bouncing.Press();
    }

    public override void OnPointerClick(PointerEvent eventData)
    {
        if (Sliding.IsJumping || Sliding.IsBooping || IsBackflipping || !CanWalk() || touchEventData is not null || eventData.IsDragging)
            return;
        if (IsOnCouch) Bouncing.StartBouncing();
        else if (IsOnSlide) Sliding.StartSliding();
        else if (IsOnHorse) room.playroomRockingHorse.ClickHorse();
        else if (IsDancing) this.StartNow(Chance.Happens(.5f) ? "DancePoses" : "Glitterstep");
        else if (IsInGroup && Sliding.NextStep is { } step) Sliding.JumpUpSteps(step);
        else if (IsInGroup && IsReadyForTheSteps()) Sliding.GoToSteps();
        else if (IsIdle() || IsSitting()) OnTap(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (Time.Now < nextReactionTime) return;
        nextReactionTime = Time.Now + 2;
        if (Chance.Happens(.5f))
        {
            WaveAt(Camera.For(this).Transform);
            return;
        }
        bool laughs = Chance.Happens(.7f);
        Play(laughs ? voice.laughClip : voice.fartClip);
        if (laughs) this.StartNow("Tickle");
        else Startle(seconds: 2);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        wasOnHorse = IsOnHorse;
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        if (IsOnHorse) BeginToRock();
        base.DragEnd(eventData);
    }

    public override void Drop()
    {
        if (Marker is { } marker) Ride(GoToSnapPeg(marker));
        else base.Drop();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        RestOn(GetSnapMarker(Transform.Position));
        if (Marker?.SnapPeg is { } peg) SitOn(peg);
    }

    // Further back the horse would hide him and what he holds.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Transform.Position is var position && position.Z > dragZ && IsOnFloor && !Motions.IsUnderWay && !room.playroomGuitar.IsDragging)
            Transform.Position = position with { Z = MathF.Max(position.Z - ShuffleSpeed * Time.Delta, dragZ) };
    }

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        ride?.Stop();
        StopDancing();
        ReleaseGuitar();
        LeaveAllSpots();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        animator.SetTrigger("ToIdle");
        Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        if (Seat is not null) RestOn(FindCorrectSnapMarker());
        else
        {
            position = room.Dimensions.Hold(position, floorLevel);
            RestOn(isInAir ? GetSnapMarker(position) : null);
            if (Marker is not null) position.Z = Marker.Transform.Position.Z;
        }
        Transform.SetPose(position, rotation);
    }

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        base.HandleOnDragEnd(pointer);
        if (isInAir || Seat is not null || wasOnHorse || !IsInGroup || IsClumsyTap(pointer)) return;
        var saddle = Camera.For(this).ToScreen(room.RockingHorseSnapPeg.Transform.Position).AsVector2();
        if (Vector2.Distance(saddle, pointer.Position) < SaddleReach * Screen.Height) Motions.HopOnto(room.RockingHorseSnapPeg,
            BeginToRock);
    }

    void BeginToRock()
    {
        room.playroomRockingHorse.BackFlipped = false;
        animator.SetBool("RockingHorse", true);
        Transform.Parent = Seat!.Transform.Parent;
        ObjectOfInterest = Camera.For(this).Transform;
    }

    void ResetAnimations()
    {
        animator.SetBool("RockingHorse", false);
        animator.SetBool("OverEnvironment", false);
    }

    void Startle(float seconds)
    {
        this.StartNow("Freak");
        animator.SetBool("Startled", true);
        After(ref calmingDown, seconds, () => animator.SetBool("Startled", false));
    }

    SnapMarker? FindCorrectSnapMarker()
    {
        foreach (var marker in room.EnvironmentCheckMarkers)
            if (marker.SnapPeg == Seat) return marker;
        return null;
    }

    /// <summary>Of the free resting spots below a place, the nearest on the screen.</summary>
    SnapMarker? GetSnapMarker(Vector3 position)
    {
        var camera = Camera.For(this);
        SnapMarker? nearest = null;
        float best = float.MaxValue;
        foreach (var marker in room.EnvironmentCheckMarkers)
        {
            float away = (camera.ToScreen(position) - camera.ToScreen(marker.Transform.Position)).AsVector2().LengthSquared();
            if (away < best && marker.IsBelow(position) && marker.IsAvailableFor(this))
            {
                nearest = marker;
                best = away;
            }
        }
        return nearest;
    }

    bool IsReadyForTheSteps() => Seat is null && !IsSitting() && !Sliding.IsSliding && !IsPlaying
        && Vector3.Distance(Transform.Position, room.bottomStepsPoint.Position) <= StepsTrigger;

    /// <summary>Onto the floor before his seat, which would hide him if he stood in it.</summary>
    void StandUp()
    {
        ride?.Stop();
        var position = Transform.Position with { Y = floorLevel };
        if (Seat is not null) position.Z = MathF.Max(position.Z - 1, dragZ);
        LeaveAllSpots();
        Transform.Position = position;
    }

    IEnumerator<Wait> Cheer()
    {
        while (true)
        {
            yield return cheerDelay;
            PlayHappyAudio();
        }
    }

    IEnumerator<Wait> GoToSnapPeg(SnapMarker marker)
    {
        bool isCouch = room.bounceCheckMarkers.Contains(marker);
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        var target = marker.Transform.Position;
        if (isCouch) target.X = Math.Clamp(start.X, target.X - .1f, target.X + .1f);
        float height = start.Y - target.Y;
        animator.SetBool("OverEnvironment", true);
        yield return Over(height > 1.65f ? .25f : height * (isCouch ? .15f : .2f),
            progress => Transform.SetPose(Vector3.Lerp(start, target, progress),
            Blend.Lerp(rotation, marker.Transform.Rotation, progress)));
        IsInAir = false;
        animator.SetBool("OverEnvironment", false);
        if (marker.SnapPeg is { } peg) SitOn(peg);
        Transform.Position = target;
        if (isCouch) Bouncing.Bounce();
        else Sliding.StartSliding();
    }

    IEnumerator<Wait> DoBackflip()
    {
        IsBackflipping = true;
        try
        {
            animator.SetBool("RockingHorse", false);
            this.StartNow("RockingHorseBackflip");
            PlayHappyAudio();
            yield return Wait.Seconds(.5f);
            LeaveAllSpots();
            yield return Wait.For(TransformFlights.FlyTo(Transform, room.rockingHorseBackflipPoint, .5f, bow: 0));
        }
        finally
        {
            IsBackflipping = false;
        }
        TurnToCamera();
        DanceIfRadioIsOn();
    }

    IEnumerator<Wait> RunningAway()
    {
        Play(voice.uhohClip);
        ObjectOfInterest = null;
        StopDancing();
        LeaveAllSpots();
        Startle(seconds: .5f);
        yield return Wait.Seconds(.5f);
        CurrentWalkSpeed = 1.5f;
        yield return Wait.For(TransformFlights.FlyTo(Transform, room.runAwayPoint, 1.4f, bow: 0));
        CurrentWalkSpeed = 0;
        TurnToCamera();
        DanceIfRadioIsOn();
    }
}
