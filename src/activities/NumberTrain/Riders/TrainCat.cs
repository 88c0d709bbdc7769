namespace Mobbi.NumberTrain;

/// <summary>
/// The cat of the train. It rides on the roof, hops off where there is something to see, and has an opinion on everything.
/// </summary>
public sealed class TrainCat : AnimalBrick
{
    const float HopTime = .5f;
    const float HopHeight = 1;

    /// <summary>
    /// From a station to where it stands there, and when it has come on foot or hopped off where a row of bricks is laid out: there it is
    /// seen over that.
    /// ⧉2</summary>
    const float StationOffsetX = 1.5f;
    const float StationOffsetZ = -1.2f;

    /// <summary>How far away it is carried, and stands.</summary>
    public float zPos = -2.89f;

    public SoundClip[] happyClips = [];
    public SoundClip[] unhappyClips = [];

    float initZPos;

    static Train Train => Train.Instance;

    /// <summary>It sits on the engine, or on a carriage that is there.</summary>
    public bool IsConnectedToTrain() => SnapPeg is { } seat && (Train.animalSnapPegsOnTrainEngine.Contains(seat)
        || Train.CarriageBricks.Any(brick => brick.IsActiveAndEnabled && brick.snapPegsForHuman.Contains(seat)));

    public void AttachToRoof()
    {
        var roof = Train.topFlapSnapPeg;
        if (roof.AttachedItem is not null) return;
        RideOn(roof);
    }

    /// <summary>Takes a seat at once, and goes along with it.</summary>
    public void RideOn(BaseSnapPeg seat)
    {
        StopTask();
        SitOn(seat);
        if (SnapPeg == seat) BrickBuilding.Instance.AnchorBrick(this);
    }

    public void JumpOffTrain() => Do(JumpOffTheTrainCoroutine);

    /// <summary>Hops off a carriage. The engine is a place for good.</summary>
    public void ClearTheWay()
    {
        if (IsConnectedToTrain() && !Train.animalSnapPegsOnTrainEngine.Contains(SnapPeg!)) JumpOffTrain();
    }

    public void AppearAtStation(TrainStation station) =>
        StandAt(station.Transform.Position with { X = station.Transform.Position.X + StationOffsetX, Z = zPos });

    /// <summary>Somebody has its place on the roof, or it got off on the way: it comes after the train.</summary>
    public void TrainArrivedAtStation(TrainStation station) => After(TrainKid.CameraRestDelay, () =>
    {
        if (Train.CurrentStation == station && SnapPeg is null && !isDragged && !IsBusy && !IsVisible)
            Do(task => CatchUp(task, station));
    });

    /// <summary>Waits where nobody sees it.</summary>
    public void Hide() => StandAt(OffscreenStorage.PositionFor(this));

    public void PositiveReaction()
    {
        Trigger("Happy", .3f);
        if (IsIdle()) Say(happyClips);
    }

    public void NegativeReaction()
    {
        Trigger("NegativeReact", .3f);
        Say(unhappyClips);
    }

    /// <summary>The numbers that it sits among are counted.</summary>
    public void OnBlocksHappy()
    {
        ObjectOfInterest = Camera.For(this).Transform;
        Trigger("Happy", .2f);
    }

    public void OverrideZDragPos(float z)
    {
        zPos = z;
        draggingPlane = GetDraggingPlane();
    }

    public void ResetZDragPos() => OverrideZDragPos(initZPos);

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zPos));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        StopTask();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        var cabin = (SnapPeg as CabinSnapPeg)?.cabin;
        base.OnBeginDrag(eventData);
        cabin?.Open();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        (SnapPeg as CabinSnapPeg)?.cabin.Close();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        Trigger("TapReact", .25f);
        Say(happyClips);
        (SnapPeg as CabinSnapPeg)?.HandleTapOnSitter();
    }

    public override void Land()
    {
        base.Land();
        Motions.TurnTo(Camera.For(this).Transform.Position);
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

    void Say(SoundClip[] clips)
    {
        if (clips.Length > 0) PlayOnce(Chance.Pick(clips));
    }

    void StandAt(Vector3 position)
    {
        StopTask();
        LeaveSeat();
        BrickBuilding.Instance.ReleaseBrick(this);
        Transform.SetPose(position, Angle.LookRotation(-Vector3.UnitZ));
    }

    IEnumerator<Wait> CatchUp(CharacterTask task, TrainStation station)
    {
        var camera = Camera.For(this);
        var position = station.Transform.Position + new Vector3(StationOffsetX, 0, StationOffsetZ);
        Transform.Position = camera.LeftEdge(position, .6f);
        yield return task.GoTo(position);
        yield return task.TurnTo(camera.Transform);
    }

    IEnumerator<Wait> JumpOffTheTrainCoroutine(CharacterTask task)
    {
        LeaveSeat();
        BrickBuilding.Instance.ReleaseBrick(this);
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        Vector3 end = new(start.X, floorLevel, Train.TargetStation is BrickRowStation ? StationOffsetZ : zPos);
        Trigger("Jump", .25f);
        try
        {
            yield return Over(HopTime, progress => Transform.SetPose(Curves.Throw(start, end, HopHeight, progress),
                Blend.Lerp(rotation, Angle.LookRotation(-Vector3.UnitZ), progress)));
        }
        finally
        {
            // A finger has caught it in the air.
            if (IsAlive && Transform.Position.Y > floorLevel + .01f) Drop();
        }
    }
}
