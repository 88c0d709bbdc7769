namespace Mobbi.NumberTrain;

/// <summary>The train as a place to build on: what clicks onto it rides along. Its seats are those of all stations.</summary>
public sealed class BrickBuildingTrain : BrickBuilding
{
    /// <summary>How many bricks are let go before the riders marvel again, and the height above which they do.</summary>
    const int BricksPerMarvel = 8;

    const float Height = 2;

    public Train train = null!;

    /// <summary>What is built on on the engine.</summary>
    public KiroBrick trainEngineBrick = null!;

    /// <summary>Riders look there while a brick is carried: a little before it.</summary>
    public Transform marvelTransform = null!;

    // The first high brick is marvelled at.
    int marvelCounter = BricksPerMarvel - 1;

    IEnumerable<KiroBrick> OwnBricks => train.CarriageBricks.Append(trainEngineBrick);

    /// <summary>Lets riders and the cat sit there.</summary>
    public void AddSeat(BaseSnapPeg seat)
    {
        seat.SetAvailable(true);
        if (!SnapPegsForHuman.Contains(seat)) SnapPegsForHuman.Add(seat);
    }

    /// <summary>Nobody sits there any more; who did is gone.</summary>
    public void RemoveSeat(BaseSnapPeg seat)
    {
        (seat.AttachedItem as TrainKid)?.Hide();
        (seat.AttachedItem as TrainCat)?.Hide();
        seat.SetAvailable(false);
        SnapPegsForHuman.Remove(seat);
    }

    public override void AnchorBrick(KiroBrick brick)
    {
        base.AnchorBrick(brick);
        if (OwnBricks.Contains(brick) || brick.Transform.IsDescendantOf(train.Transform)) return;
        brick.Transform.Parent = train.Transform;
        BuildingStation.Instance.OrNull()?.KiroBrickAnchored();
    }

    public override void AnchorBrick(IBrickGuest brick)
    {
        base.AnchorBrick(brick);
        if (brick.Seat is { } seat) brick.Transform.Parent = seat.Transform;
    }

    public override void AnchorBrick(AnimalBrick brick)
    {
        base.AnchorBrick(brick);
        if (brick.Seat is { } seat) brick.Transform.Parent = seat.Transform;
    }

    public override void ReleaseBrick(KiroBrick brick)
    {
        if (brick.Transform.Parent == train.Transform) brick.Transform.Parent = null;
        base.ReleaseBrick(brick);
    }

    public override void ReleaseBrick(IBrickGuest brick)
    {
        brick.Transform.Parent = null;
        base.ReleaseBrick(brick);
    }

    public override void ReleaseBrick(AnimalBrick brick)
    {
        brick.Transform.Parent = null;
        base.ReleaseBrick(brick);
    }

    public override void OnBrickDragBegin(KiroBrick brick)
    {
        UpdateMarvelTransformPos(brick.Transform.Position);
        foreach (var kid in train.trainKids) kid.ObjectOfInterest = marvelTransform;
    }

    public override void OnBrickDrag(KiroBrick brick) => UpdateMarvelTransformPos(brick.Transform.Position);

    public override void OnBrickPointerUp(KiroBrick brick)
    {
        UpdateMarvelTransformPos(brick.Transform.Position);
        foreach (var kid in train.trainKids) kid.LookAround();
        if (++marvelCounter < BricksPerMarvel || brick.Transform.Position.Y <= Height) return;
        marvelCounter = 0;
        foreach (var kid in train.trainKids) kid.Marvel();
    }

    /// <summary>Only the train's own bricks stay, and who sits on them.</summary>
    public override void Reset()
    {
        var bricksToClear = AnchoredKiroBricks.Except(OwnBricks).Concat(LooseBricks).ToList();
        LooseBricks.Clear();
        foreach (var kid in train.trainKids)
            if (kid.SnapPeg?.GetAbove<KiroBrick>() is { } seat && bricksToClear.Contains(seat)) kid.JumpOff();
        if (train.trainCat.OrNull() is { SnapPeg: { } perch } cat && perch.GetAbove<KiroBrick>() is { } below
            && bricksToClear.Contains(below))
            cat.JumpOffTrain();
        Forget();
        AnchorTrain();
        foreach (var kid in train.trainKids)
            if (kid.SnapPeg is not null) AnchoredHumanBricks.Add(kid);
        if (train.trainCat.OrNull() is { SnapPeg: not null } rider) AnchoredAnimalBricks.Add(rider);
        UpdateAllWorldOutilnes();
        UpdateHumanPegsAvailability();
        SuckUpBricks(bricksToClear);
        UpdateResetButtonState();
    }

    /// <summary>All that was built is gone at once, and the train itself is not built on until it is anchored again.</summary>
    public void RemoveAllAnchoredBricks()
    {
        foreach (var brick in AnchoredKiroBricks.Except(OwnBricks).Concat(LooseBricks).ToList())
        {
            // Numbers and their like look after themselves.
            if (!brick.IsAlive() || brick.GetAbove<RowBrick>() is not null) continue;
            // Whoever sits on it would be gone with it.
            foreach (var seat in brick.snapPegsForHuman) RemoveSeat(seat);
            brick.Object.Destroy();
        }
        LooseBricks.Clear();
        Forget();
        UpdateResetButtonState();
    }

    /// <summary>The plates of all carriages and of the engine can be built on, and sat on.</summary>
    public void AnchorTrain()
    {
        AnchoredKiroBricks.RemoveAll(static brick => !brick.IsAlive());
        foreach (var brick in OwnBricks)
        {
            if (!AnchoredKiroBricks.Contains(brick)) AnchoredKiroBricks.Add(brick);
            foreach (var seat in brick.snapPegsForHuman) AddSeat(seat);
        }
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var seat in train.animalSnapPegsOnTrainEngine) AddSeat(seat);
        Plane = DragPlane.Through(train.Transform.Position);
        BackupDraggingPlane = DragPlane.Through(train.Transform.Position - new Vector3(0, 0, 1.1f * Grid.PegSpacing));
        InvitationToPlayComplete = true;
    }

    void UpdateMarvelTransformPos(Vector3 position) =>
        marvelTransform.Position = Vector3.Lerp(position, Camera.For(this).Transform.Position, .25f);

    // Seats on the engine are always there.
    void Forget()
    {
        AnchoredKiroBricks.Clear();
        AnchoredHumanBricks.Clear();
        AnchoredAnimalBricks.Clear();
        SnapPegsForHuman.RemoveAll(seat => !train.animalSnapPegsOnTrainEngine.Contains(seat));
    }
}
