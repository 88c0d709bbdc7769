namespace Mobbi.NumberTrain;

/// <summary>Cat that travels on the roof of the engine. Reacts to what the player does, and jumps off when it is in the way.</summary>
public sealed class TrainCat : AnimalBrick, ITrainFigure
{
    const float HopTime = .5f;
    const float HopHeight = 1;

    /// <summary>Z coordinate of the cat on the ground and of its drag plane.</summary>
    public float zPos = -2.89f;

    public SoundClip[] happyClips = [];
    public SoundClip[] unhappyClips = [];

    readonly CatStationVisits visits;
    float initZPos;

    public TrainCat() => visits = new(this);

    static Train Train => Train.Instance;

    /// <summary>Cargo box seat that the cat is sitting on, or null.</summary>
    CabinSnapPeg? CabinSeat => SnapPeg as CabinSnapPeg;

    /// <summary>Whether the cat is sitting on the engine or on an active carriage.</summary>
    public bool IsConnectedToTrain()
    {
        if (SnapPeg is not { } seat) return false;
        return Train.IsOnEngine(seat)
            || Train.CarriageBricks.Any(brick => brick.IsActiveAndEnabled && brick.snapPegsForHuman.Contains(seat));
    }

    /// <summary>Seats the cat on the roof of the engine. Has no effect if that seat is taken.</summary>
    public void AttachToRoof()
    {
        var roofSeat = Train.topFlapSnapPeg;
        if (roofSeat.AttachedItem is null) RideOn(roofSeat);
    }

    /// <summary>Teleports the cat onto a seat.</summary>
    public void RideOn(BaseSnapPeg seat)
    {
        StopTask();
        SitOn(seat);
        if (SnapPeg == seat) BrickBuilding.Instance.AnchorBrick(this);
    }

    public void JumpOffTrain() => StartTask(JumpOffTheTrainCoroutine);

    /// <summary>Makes the cat jump off a carriage. Has no effect if the cat is on the engine.</summary>
    public void JumpOffCarriage()
    {
        if (IsConnectedToTrain() && !Train.IsOnEngine(SnapPeg)) JumpOffTrain();
    }

    /// <summary>Teleports the cat to a station.</summary>
    public void AppearAtStation(TrainStation station) => StandAt(visits.GetPlace(station));

    /// <summary>Called when the train arrives at a station. The cat walks there if it did not travel on the train.</summary>
    public void TrainArrivedAtStation(TrainStation station) => visits.HandleArrival(station);

    /// <summary>Moves the cat off-screen.</summary>
    public void Hide() => StandAt(OffscreenStorage.GetPosition(this));

    public void PositiveReaction()
    {
        SetTriggerBriefly("Happy", resetAfter: .3f);
        if (IsIdle()) PlayRandomClip(happyClips);
    }

    public void NegativeReaction()
    {
        SetTriggerBriefly("NegativeReact", resetAfter: .3f);
        PlayRandomClip(unhappyClips);
    }

    /// <summary>
    /// Makes the cat look happy. Called when the numbers are counted aloud while the cat is sitting on one of the bricks.
    /// </summary>
    public void OnBlocksHappy()
    {
        ObjectOfInterest = Camera.GetCameraOf(this).Transform;
        SetTriggerBriefly("Happy", resetAfter: .2f);
    }

    /// <summary>Sets the Z coordinate of the cat on the ground and of its drag plane.</summary>
    public void OverrideZDragPos(float z)
    {
        zPos = z;
        draggingPlane = GetDraggingPlane();
    }

    /// <summary>Undoes <see cref="OverrideZDragPos"/>, and restores the initial Z coordinate.</summary>
    public void ResetZDragPos() => OverrideZDragPos(initZPos);

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        StopTask();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        var cabin = CabinSeat?.cabin;
        base.OnBeginDrag(eventData);
        cabin?.Open();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        CabinSeat?.cabin.Close();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        SetTriggerBriefly("TapReact", resetAfter: .25f);
        PlayRandomClip(happyClips);
        CabinSeat?.HandleTapOnFigure();
    }

    public override void Land()
    {
        base.Land();
        Motions.TurnTo(Camera.GetCameraOf(this).Transform.Position);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        initZPos = zPos;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }

    /// <summary>Plays a random clip from an array. Has no effect if the array is empty.</summary>
    void PlayRandomClip(SoundClip[] clips)
    {
        if (clips.Length > 0) PlayOnce(GameRandom.Pick(clips));
    }

    void StandAt(Vector3 position)
    {
        StopTask();
        LeaveSeat();
        BrickBuilding.Instance.ReleaseBrick(this);
        Transform.SetPose(position, Angle.LookRotation(-Vector3.UnitZ));
    }

    IEnumerator<Wait> JumpOffTheTrainCoroutine(CharacterTask task)
    {
        LeaveSeat();
        BrickBuilding.Instance.ReleaseBrick(this);
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        float endZ = Train.TargetStation is BrickRowStation ? CatStationVisits.RowOffsetZ : zPos;
        Vector3 end = new(start.X, floorLevel, endZ);
        SetTriggerBriefly("Jump", resetAfter: .25f);
        try
        {
            yield return Over(HopTime, progress => Transform.SetPose(Curves.GetThrowPosition(start, end, HopHeight, progress),
                Blend.Lerp(rotation, Angle.LookRotation(-Vector3.UnitZ), progress)));
        }
        finally
        {
            // If the player caught the cat in mid-air, it falls from there.
            if (IsAlive && Transform.Position.Y > floorLevel + .01f) Drop();
        }
    }
}
