namespace Mobbi.PlayHouse;

/// <summary>
/// Kid in the playroom, who can bounce on the couch, slide, ride the rocking horse, dance and play the guitar. Only one of these activities
/// runs at a time, and it ends when the player picks up the kid.
/// </summary>
class PlayroomKid : MusicalKid
{
    /// <summary>Maximum distance from the slide steps at which a tapped kid climbs the slide, in units.</summary>
    const float StepsTrigger = 1.2f;

    /// <summary>Speed at which a kid standing too far back moves forward to the other kids, in units per second.</summary>
    const float ShuffleSpeed = 1.5f;

    public KeyframeCurve stepJump = HouseCurves.Hop;

    /// <summary>Z coordinate of the plane in which the player drags the kid.</summary>
    public float dragZ = -2.56f;

    readonly KidFright fright;
    Coroutine? activity;
    double nextReactionTime;
    bool wasOnHorse;

    public PlayroomKid()
    {
        Bouncing = new(this);
        Sliding = new(this);
        Riding = new(this);
        Landing = new(this);
        fright = new(this);
    }

    public CouchBouncing Bouncing { get; }
    public SlideRiding Sliding { get; }
    public HorseRiding Riding { get; }
    public FurnitureLanding Landing { get; }

    /// <summary>Snap point on the couch or slide that the kid occupies or is being held above, or null.</summary>
    public SnapMarker? Marker { get; private set; }

    public bool IsOnCouch => Marker is { } marker && !isDragged && room.IsOnCouch(marker);
    public bool IsOnHorse => Seat == room.RockingHorseSnapPeg;
    public bool IsOnSlide => Seat == room.SlideStartSnapPeg;

    public bool IsRockingHorseIdle => animator.IsInState("Rocking Horse Start");

    public bool CanDance
    {
        get
        {
            if (isDragged || isInAir || Riding.IsBackflipping || IsOnHorse || IsOnSlide) return false;
            return !Bouncing.IsBouncing && !Sliding.IsSliding && !Sliding.IsBooping;
        }
    }

    public bool CanPlayGuitar => CanDance && !Sliding.IsJumping;

    /// <summary>Whether this is a real kid, who can dance, climb and play the guitar. False for the teddy bear.</summary>
    public bool IsHuman => room.KidsInScene.Contains(this);

    protected override void OnStarted()
    {
        base.OnStarted();
        OccupyMarker(GetSnapMarker(Transform.Position));
        if (Marker?.SnapPeg is { } peg) SitOn(peg);
    }

    SnapMarker? GetSnapMarker(Vector3 position) => SnapMarker.FindBelow(this, position);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool canShuffle = IsFreeOnFloor && !Motions.IsMoving && !room.playroomGuitar.IsDragging;
        if (canShuffle) ShuffleForward();
    }

    /// <summary>
    /// Gradually moves a kid who is standing too far back forward, so that the rocking horse does not hide them. Called every frame.
    /// </summary>
    void ShuffleForward()
    {
        var position = Transform.Position;
        bool isTooFarBack = position.Z > dragZ;
        if (isTooFarBack) Transform.Position = position with { Z = MathF.Max(position.Z - ShuffleSpeed * Time.Delta, dragZ) };
    }

    /// <summary>Runs an activity of the kid as a coroutine, such as bouncing or sliding. Replaces the current activity.</summary>
    public void StartActivity(IEnumerator<Wait> steps) => Restart(ref activity, steps);

    public void BackflipOffHorse() => Riding.BackflipOff();

    public void DanceIfRadioIsOn()
    {
        if (room.radio.IsRadioOn && IsHuman) StartDancing(happyAnimation: false);
    }

    public void TransitionCompleteWave() => WaveAt(Camera.GetCameraOf(this).Transform);

    public void RunAway() => StartActivity(fright.FleeInPanic());

    public override bool CanLookAround()
    {
        if (IsHoldingGuitar && !IsPlaying) return true;
        return !IsDancing && (base.CanLookAround() || IsRockingHorseIdle);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (Sliding.IsBooping) return;
        base.OnPointerDown(eventData);
        Bouncing.BoostJump();
    }

    public override void OnPointerClick(PointerEvent eventData)
    {
        if (touchEventData is not null || !CanReactToTap()) return;
        if (!TryPlayHere() && (IsIdle() || IsSitting())) React();
    }

    /// <summary>
    /// Makes a tapped kid do what is possible at this place, such as sliding or climbing the steps. Returns false if there is nothing.
    /// </summary>
    bool TryPlayHere()
    {
        if (IsOnCouch) Bouncing.StartBouncing();
        else if (IsOnSlide) Sliding.StartSliding();
        else if (IsOnHorse) room.playroomRockingHorse.ClickHorse();
        else if (IsDancing) this.StartNow(GameRandom.Happens(.5f) ? "DancePoses" : "Glitterstep");
        else if (IsHuman && Sliding.NextStep is { } step) Sliding.JumpUpSteps(step);
        else if (IsHuman && CanClimbSteps()) Sliding.GoToSteps();
        else return false;
        return true;
    }

    bool CanReactToTap() => CanWalk() && !Sliding.IsJumping && !Sliding.IsBooping && !Riding.IsBackflipping;

    bool CanClimbSteps()
    {
        if (Seat is not null || IsSitting() || Sliding.IsSliding || IsPlaying) return false;
        return Vector3.Distance(Transform.Position, room.bottomStepsPoint.Position) <= StepsTrigger;
    }

    // Called after a drag so short that it counts as a tap.
    public override void OnTap(PointerEvent eventData)
    {
        if (!CanReactToTap() || !TryPlayHere()) React();
    }

    /// <summary>Plays a random reaction to a tap: the kid waves, laughs or farts.</summary>
    protected virtual void React()
    {
        const float ReactionSeconds = 2;
        if (Time.Now < nextReactionTime) return;
        nextReactionTime = Time.Now + ReactionSeconds;
        if (GameRandom.Happens(.5f)) WaveAt(Camera.GetCameraOf(this).Transform);
        else if (GameRandom.Happens(.7f)) Laugh();
        else Fart();

        void Laugh()
        {
            Play(voice.laughClip);
            this.StartNow("Tickle");
        }

        void Fart()
        {
            Play(voice.fartClip);
            fright.Startle(ReactionSeconds);
        }
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragZ));

    public override void OnBeginDrag(PointerEvent eventData)
    {
        wasOnHorse = IsOnHorse;
        base.OnBeginDrag(eventData);
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        animator.SetTrigger("ToIdle");
        Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        if (Seat is not null) OccupyMarker(FindCorrectSnapMarker());
        else position = MoveOverFurniture(position);
        Transform.SetPose(position, rotation);
    }

    /// <summary>
    /// Reserves the snap point below the dragged kid, if any. Returns the drag position, moved to the depth of that snap point.
    /// </summary>
    Vector3 MoveOverFurniture(Vector3 position)
    {
        position = room.HorizontalRange.ClampPosition(position, floorLevel);
        OccupyMarker(isInAir ? GetSnapMarker(position) : null);
        return Marker is null ? position : position with { Z = Marker.Transform.Position.Z };
    }

    SnapMarker? FindCorrectSnapMarker() => Array.Find(room.EnvironmentCheckMarkers, marker => marker.SnapPeg == Seat);

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        base.HandleOnDragEnd(pointer);
        if (isInAir || Seat is not null || wasOnHorse || !IsHuman) return;
        Riding.HopOnIfReleasedNearSaddle(pointer);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        if (IsOnHorse) Riding.StartRocking();
        base.DragEnd(eventData);
    }

    public override void Drop()
    {
        if (Marker is { } marker) StartActivity(Landing.GoToSnapPeg(marker));
        else base.Drop();
    }

    /// <summary>Makes the kid occupy a snap point on the couch or slide and release the previous one.</summary>
    /// <param name="marker">New snap point, or null for none.</param>
    public void OccupyMarker(SnapMarker? marker)
    {
        if (marker == Marker) return;
        Marker?.AttachedAnimal = null;
        // When the kid is dragged from a seat to the floor, the peg has not been released yet. Without this, the kid would sit on the
        // floor.
        if (Marker?.SnapPeg is { } peg && peg != Seat) LeavePeg(peg);
        Marker = marker;
        marker?.AttachedAnimal = this;
        marker?.SnapPeg?.ReserveFor(this);
        animator.SetBool("OnCouch", marker is not null && room.IsOnCouch(marker));
    }

    /// <summary>Releases all snap pegs, snap points and landing points that the kid occupies, without moving the kid.</summary>
    public void LeaveAllMarkers()
    {
        Reservations.ReleaseAll();
        LeaveSeat();
        OccupyMarker(null);
        Transform.Parent = null;
        SetSitPoseActive(false);
        animator.SetBool("RockingHorse", false);
        animator.SetBool("OverEnvironment", false);
    }

    // Makes the kid hop to the floor in front of its seat, because the seat would hide a standing kid.
    protected override void StandUp()
    {
        activity?.Stop();
        var position = Transform.Position with { Y = floorLevel };
        if (Seat is not null) position.Z = MathF.Max(position.Z - 1, dragZ);
        LeaveAllMarkers();
        Transform.JumpTo(position, height: .2f, seconds: .25f).While(() => !isDragged && Seat is null);
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        activity?.Stop();
        StopDancing();
        ReleaseGuitar();
        LeaveAllMarkers();
    }
}
