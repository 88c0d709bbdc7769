namespace Mobbi.NumberTrain;

/// <summary>
/// Brick building on the train, including the train's own bricks. Bricks that the player attaches move with the train. Also keeps track of
/// the seats at all stations.
/// </summary>
public sealed class BrickBuildingTrain : BrickBuilding
{
    /// <summary>Distance from the train to the fallback drag plane in front of it, in units.</summary>
    const float BackupPlaneDistance = 1.1f * Grid.PegSpacing;

    public Train train = null!;

    /// <summary>Brick on the roof of the engine, which the player can build on.</summary>
    public KiroBrick trainEngineBrick = null!;

    /// <summary>Look-at target for the riders, between the dragged brick and the camera.</summary>
    public Transform marvelTransform = null!;

    readonly BuildingAudience audience;

    public BrickBuildingTrain() => audience = new(this);

    /// <summary>The train's own bricks, which the player can build on but not remove.</summary>
    IEnumerable<KiroBrick> OwnBricks => train.CarriageBricks.Append(trainEngineBrick);

    /// <summary>Makes a seat available, so that the player can drag riders and the cat onto it.</summary>
    public void AddSeat(BaseSnapPeg seat)
    {
        seat.SetAvailable(true);
        if (!SnapPegsForHuman.Contains(seat)) SnapPegsForHuman.Add(seat);
    }

    /// <summary>Makes a seat unavailable. Any character sitting there is moved off-screen.</summary>
    public void RemoveSeat(BaseSnapPeg seat)
    {
        (seat.AttachedItem as ITrainFigure)?.Hide();
        seat.SetAvailable(false);
        SnapPegsForHuman.Remove(seat);
    }

    public override void AnchorBrick(KiroBrick brick)
    {
        base.AnchorBrick(brick);
        if (OwnBricks.Contains(brick) || brick.Transform.IsDescendantOf(train.Transform)) return;
        brick.Transform.Parent = train.Transform;
        BuildingStation.Instance.AliveOrNull()?.KiroBrickAnchored();
    }

    public override void AnchorBrick(IHumanBrick brick)
    {
        base.AnchorBrick(brick);
        ParentToSeat(brick.Transform, brick.Seat);
    }

    public override void AnchorBrick(AnimalBrick brick)
    {
        base.AnchorBrick(brick);
        ParentToSeat(brick.Transform, brick.Seat);
    }

    public override void ReleaseBrick(KiroBrick brick)
    {
        if (brick.Transform.Parent == train.Transform) brick.Transform.Parent = null;
        base.ReleaseBrick(brick);
    }

    public override void ReleaseBrick(IHumanBrick brick)
    {
        brick.Transform.Parent = null;
        base.ReleaseBrick(brick);
    }

    public override void ReleaseBrick(AnimalBrick brick)
    {
        brick.Transform.Parent = null;
        base.ReleaseBrick(brick);
    }

    /// <summary>
    /// Updates which seats have room for a figure. There is always room on the number bricks in the row in front of the train.
    /// </summary>
    public override void UpdateHumanPegsAvailability()
    {
        base.UpdateHumanPegsAvailability();
        // The outlines have no depth, so the train would block the seats in front of it.
        foreach (var seat in SnapPegsForHuman)
            if (seat.IsAlive() && seat.GetInParents<NumberBrick>() is { Transform.Parent: null }) seat.SetAvailable(true);
    }

    public override void OnBrickDragBegin(KiroBrick brick) => audience.Watch(brick);

    public override void OnBrickDrag(KiroBrick brick) => audience.UpdateMarvelTransformPos(brick.Transform.Position);

    public override void OnBrickPointerUp(KiroBrick brick) => audience.HandleReleased(brick);

    /// <summary>Removes all bricks except the train's own. Characters on the removed bricks jump off.</summary>
    public override void Reset()
    {
        var bricksToClear = GetAddedBricks();
        LooseBricks.Clear();
        MakeFiguresJumpOff(bricksToClear);
        ClearAnchored();
        AnchorTrain();
        foreach (var kid in train.trainKids)
        {
            if (kid.SnapPeg is not null) AnchoredHumanBricks.Add(kid);
        }
        if (train.trainCat.AliveOrNull() is { SnapPeg: not null } cat) AnchoredAnimalBricks.Add(cat);
        UpdateAllWorldOutilnes();
        UpdateHumanPegsAvailability();
        SuckUpBricks(bricksToClear);
        UpdateResetButtonState();
    }

    /// <summary>
    /// Destroys all bricks that the player has attached. Call <see cref="AnchorTrain"/> afterwards to add the train's own bricks to the
    /// building again.
    /// </summary>
    public void RemoveAllAnchoredBricks()
    {
        foreach (var brick in GetAddedBricks())
        {
            // The invisible brick of a number brick must exist as long as the number brick.
            if (!brick.IsAlive() || brick.GetInParents<RowBrick>() is not null) continue;
            // A figure that sits on the brick would be destroyed with it.
            foreach (var seat in brick.snapPegsForHuman) RemoveSeat(seat);
            brick.Object.Destroy();
        }
        LooseBricks.Clear();
        ClearAnchored();
        UpdateResetButtonState();
    }

    /// <summary>Adds the train's own bricks and their seats to the building, so that the player can build on them.</summary>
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
        Plane = DragPlane.CreateThrough(train.Transform.Position);
        BackupDraggingPlane = DragPlane.CreateThrough(train.Transform.Position - new Vector3(0, 0, BackupPlaneDistance));
        InvitationToPlayComplete = true;
    }

    static void ParentToSeat(Transform guest, Component? seat)
    {
        if (seat is not null) guest.Parent = seat.Transform;
    }

    // Returns all bricks except those of the train itself, including loose ones.
    List<KiroBrick> GetAddedBricks() => [.. AnchoredKiroBricks.Except(OwnBricks), .. LooseBricks];

    void MakeFiguresJumpOff(List<KiroBrick> bricks)
    {
        foreach (var figure in train.Figures)
        {
            if (IsOnAny(bricks, figure.SnapPeg)) figure.JumpOffTrain();
        }
    }

    static bool IsOnAny(List<KiroBrick> bricks, BaseSnapPeg? seat) =>
        seat?.GetInParents<KiroBrick>() is { } brick && bricks.Contains(brick);

    // Removes everything from the building except the seats on the engine, which are always available.
    void ClearAnchored()
    {
        AnchoredKiroBricks.Clear();
        AnchoredHumanBricks.Clear();
        AnchoredAnimalBricks.Clear();
        SnapPegsForHuman.RemoveAll(seat => !train.IsOnEngine(seat));
    }
}
