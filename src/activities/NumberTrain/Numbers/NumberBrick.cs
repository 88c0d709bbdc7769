namespace Mobbi.NumberTrain;

/// <summary>
/// Brick that says its number when touched. The player can drag it onto any free peg of the train. If released elsewhere, it flies to its
/// own peg if it is the next number in order, or hops back to its row.
/// </summary>
public sealed class NumberBrick : RowBrick
{
    /// <summary>Maximum distance from its position in the row for the brick to count as being there, in units.</summary>
    const float RowTolerance = .1f;

    /// <summary>Z coordinate of the brick's drag plane.</summary>
    const float dragZPos = -4 - Grid.PegSpacing;

    /// <summary>Renderer of the brick, including its number.</summary>
    public ModelRenderer renderer = null!;

    /// <summary>3D models of number bricks, indexed by number.</summary>
    public Model[] numberModels = [];

    /// <summary>Colours of number bricks, indexed by number.</summary>
    public Colour[] numberColors = [];

    /// <summary>Smoothing time for moving towards a peg, in seconds.</summary>
    public float snapSmoothTime = .08f;

    /// <summary>Smoothing time for clicking down onto a peg, in seconds.</summary>
    public float clickSmoothTime = .02f;

    /// <summary>
    /// Invisible stand-in for the number brick in the brick building on the train. It reserves the space, and lets characters stand on the
    /// brick.
    /// </summary>
    public KiroBrick virtualKiroBrick = null!;

    // Snapping of the current or last drag, or null before the first one.
    PegSnapping? snapping;

    // Whether the brick was in its row when the current drag began.
    bool wasInRow;

    public int Number { get; private set; }

    NumbersStation Station => (NumbersStation)station;

    static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    /// <summary>Sets the brick's number, 3D model and colour.</summary>
    public void SetNumber(int number)
    {
        Number = number;
        renderer.Model = numberModels[number];
        renderer.Colour = numberColors[number % numberColors.Length];
    }

    /// <summary>Says the brick's number. Returns the duration of the voice clip in seconds, or 0 if there is none.</summary>
    public float SpellOut()
    {
        if (Station.NumberVOs[Number] is not { } clip) return 0;
        aSource.PlayOneShot(clip);
        return (float)clip.Seconds;
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        SpellOut();
        base.OnPointerDown(pointer);
    }

    public override void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        Station.NumberBrickBeginDrag(this);
        ClearTrainOfAnimals();
    }

    /// <summary>Removes the brick from its peg. Any character on the brick jumps off.</summary>
    public void Detach()
    {
        foreach (var peg in Train.NumberPegs)
        {
            if (peg.AttachedBrick == this) peg.AttachedBrick = null;
        }
        MakeFigureJumpOff();
        if (Transform.Parent is not null) Transform.Parent = null;
        Building.ReleaseBrick(virtualKiroBrick);
    }

    /// <summary>Returns the brick to its row instantly.</summary>
    public void Reset()
    {
        StopSnapBackCoroutine();
        Detach();
        Transform.SetPose(InitPos, InitialRotation);
    }

    public override void SnapBack()
    {
        Detach();
        base.SnapBack();
    }

    /// <summary>Whether the brick is the next number in order, with all lower numbers in place and its own peg free.</summary>
    public bool IsCorrectForAutoSnap() =>
        NumberPegs.AreAllNumbersPlacedBelow(Number) && NumberPegs.Find(Number) is { IsOccupied: false };

    /// <summary>
    /// Returns the nearest free peg on the screen for a dragged brick, regardless of its number. Null if none is within snapping distance.
    /// </summary>
    public static NumberPeg? GetSnappingNumberPeg(Vector3 draggingPosition) => NumberPegs.FindNearestFree(draggingPosition);

    protected override void HandlePickUp(PointerEvent pointer)
    {
        wasInRow = Vector3.Distance(Transform.Position, InitPos) < RowTolerance;
        RunCoroutine(DragCoroutine(pointer));
        // This brick is already off its peg, so it is not sent back.
        CheckForBricksToRemove();
    }

    protected override void HandleRelease(PointerEvent pointer)
    {
        bool wasDragged = pointer.IsDragging;
        var peg = FindPegNear(Transform.Position, pointer);
        if (peg is not null) DropOn(peg);
        else if (IsCorrectForAutoSnap()) StartHop(SnapToPeg(NumberPegs.Find(Number)!));
        else SnapBack();
        if (wasDragged) Station.NumberBrickDragEnd();
    }

    void DropOn(NumberPeg peg)
    {
        AttachTo(peg);
        if (snapping is not { HasClicked: true }) aSource.PlayOneShot(clickClip);
        if (!peg.HasCorrectBrick)
        {
            Station.IncorrectDrop(this);
            return;
        }
        Interactable = false;
        Station.CorrectDrop(this);
    }

    // Returns the peg onto which the brick snaps, or null. A brick that is only tapped does not snap, even on a narrow screen, where the
    // row is close to the pegs.
    NumberPeg? FindPegNear(Vector3 position, PointerEvent pointer)
    {
        bool isTapInRow = wasInRow && !pointer.IsDragging;
        return isTapInRow ? null : GetSnappingNumberPeg(position);
    }

    void AttachTo(NumberPeg peg)
    {
        Transform.SetParent(peg.Transform, keepWorld: false);
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        peg.AttachedBrick = this;
        virtualKiroBrick.UpdateWorldOutline();
        Building.AnchorBrick(virtualKiroBrick);
    }

    // A rider on the ground can bring wrong bricks back to their row. Otherwise, they hop back by themselves.
    static void CheckForBricksToRemove()
    {
        bool canRiderHelp = Train.trainKids.Any(static kid => kid.SnapPeg is null && !kid.IsInAir && !kid.IsDragged);
        if (!canRiderHelp) NumberPegs.SendWrongBricksBack();
    }

    static void ClearTrainOfAnimals()
    {
        foreach (var figure in Train.Figures) figure.JumpOffCarriage();
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var camera = Camera.GetCameraOf(this);
        var plane = DragPlane.CreateThrough(new(0, 0, dragZPos));
        Detach();
        Transform.Rotation = Quaternion.Identity;
        var start = ProjectOnto(plane, camera);
        var offset = (start - GetFingerPosition()) with { Z = 0 };
        snapping = new(this);
        while (touchEventData == pointer && pointer.IsDown)
        {
            var target = GetFingerPosition() + offset;
            target.Y = MathF.Max(target.Y, 0);
            snapping.Follow(target, FindPegNear(target, pointer));
            station.RestartPromptDelay();
            yield return Wait.NextFrame;
        }
        // If the pointer was released without an event, the brick is dropped here.
        if (touchEventData == pointer) OnPointerUp(pointer);

        Vector3 GetFingerPosition() => plane.GetPointUnder(pointer, camera) ?? start;
    }

    // Returns the point on a plane at which the brick keeps its current position on the screen.
    Vector3 ProjectOnto(Plane plane, Camera camera)
    {
        var eye = camera.Transform.Position;
        Ray sightLine = new(eye, (Transform.Position - eye).Normalized());
        return GeometryClasses.FindIntersection(plane, sightLine) ?? Transform.Position;
    }

    // Coroutine that moves the brick in an arc to a point above the peg, and then straight down onto the peg.
    IEnumerator<Wait> SnapToPeg(NumberPeg peg)
    {
        const float HoverHeight = 2 * Grid.LayerHeight;
        const float MaxArcHeight = 2;
        const float FlightSeconds = .5f;
        const float ClickSeconds = .1f;
        ClearTrainOfAnimals();
        var start = Transform.Position;
        float arcHeight = GetArcHeight(peg.Transform.Position, MaxArcHeight);
        AttachTo(peg);
        Interactable = false;
        yield return Over(FlightSeconds, progress =>
            Transform.Position = Curves.GetThrowPosition(start, peg.Transform.Position.Add(y: HoverHeight), arcHeight, progress));
        yield return Over(ClickSeconds, progress => Transform.Position = peg.Transform.Position.Add(y: HoverHeight * (1 - progress)));
        Transform.LocalPosition = default;
        aSource.PlayOneShot(clickClip);
        Station.CorrectDrop(this);
    }
}
