namespace Mobbi.NumberTrain;

/// <summary>
/// A brick with a number, which it says when it is touched. Near a free peg it clicks on. Let go elsewhere it flies to its own peg if it is
/// the next in order, and else home.
/// </summary>
public sealed class NumberBrick : RowBrick
{
    /// <summary>How near to a peg it must be, as a share of the screen's height.</summary>
    const float SnapDistance = .1f;

    /// <summary>The depth at which fingers carry it.</summary>
    const float dragZPos = -4 - Grid.PegSpacing;

    /// <summary>What shows the number, in the colour of that.</summary>
    public ModelRenderer renderer = null!;

    /// <summary>Each at its number.</summary>
    public Model[] numberModels = [];

    public Colour[] numberColors = [];

    /// <summary>Seconds in which it glides over a peg, and in which it drops onto it.⧉2</summary>
    public float snapSmoothTime = .08f;
    public float clickSmoothTime = .02f;

    /// <summary>Stands for it where figures look for room. It has no look of its own.</summary>
    public KiroBrick virtualKiroBrick = null!;

    // It has come down on the peg that it is over.
    bool hasClicked;
    bool wasInRow;

    public int Number { get; private set; }

    NumbersStation Station => (NumbersStation)station;

    static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    public void SetNumber(int number)
    {
        Number = number;
        renderer.Model = numberModels[number];
        renderer.Colour = numberColors[number % numberColors.Length];
    }

    /// <returns>How many seconds it speaks.</returns>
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

    /// <summary>Off any peg. Who stands on it hops down.</summary>
    public void Detach()
    {
        foreach (var peg in Train.NumberPegs)
            if (peg.AttachedBrick == this) peg.AttachedBrick = null;
        (SnapPegForHuman.AttachedItem as TrainKid)?.JumpOff();
        (SnapPegForHuman.AttachedItem as TrainCat)?.JumpOffTrain();
        if (Transform.Parent is not null) Transform.Parent = null;
        Building.ReleaseBrick(virtualKiroBrick);
    }

    /// <summary>Stands in the row again.</summary>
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

    /// <summary>All before it are on their pegs, and its own is free.</summary>
    public bool IsCorrectForAutoSnap()
    {
        for (int number = 1; number < Number; number++)
            if (PegFor(number) is not { IsRight: true }) return false;
        return PegFor(Number) is { IsOccupied: false };
    }

    /// <summary>The nearest free peg on the screen, whatever its number.</summary>
    public static NumberPeg? GetSnappingNumberPeg(Vector3 draggingPosition)
    {
        var position = Camera.For(Train).ToScreen(draggingPosition).AsVector2();
        float best = MathF.Pow(SnapDistance * Screen.Height, 2);
        NumberPeg? nearest = null;
        foreach (var peg in Train.NumberPegs)
            if (peg.IsActiveAndEnabled && !peg.IsOccupied && Vector2.DistanceSquared(position, peg.GetScreenPos()) is var way && way < best)
            {
                nearest = peg;
                best = way;
            }
        return nearest;
    }

    protected override void HandleTaken(PointerEvent pointer)
    {
        CheckForBricksToRemove();
        wasInRow = Vector3.Distance(Transform.Position, InitPos) < .1f;
        Run(DragCoroutine(pointer));
    }

    protected override void HandleLetGo(PointerEvent pointer)
    {
        bool wasDragged = pointer.IsDragging;
        if (PegNear(Transform.Position, pointer) is { } peg)
        {
            PutOn(peg);
            if (!hasClicked) aSource.PlayOneShot(clickClip);
            if (peg.IsRight)
            {
                Interactable = false;
                Station.CorrectDrop(this);
            }
            else Station.IncorrectDrop(this);
        }
        else if (IsCorrectForAutoSnap()) Fly(AutoSnap(PegFor(Number)!));
        else SnapBack();
        if (wasDragged) Station.NumberBrickDragEnd();
    }

    // In a narrow picture the row stands near the pegs: one that is only tapped there has been brought to none.
    NumberPeg? PegNear(Vector3 position, PointerEvent pointer) =>
        wasInRow && !pointer.IsDragging ? null : GetSnappingNumberPeg(position);

    static NumberPeg? PegFor(int number) => Array.Find(Train.NumberPegs, peg => peg.IsActiveAndEnabled && peg.TargetNumber == number);

    void PutOn(NumberPeg peg)
    {
        Transform.SetParent(peg.Transform, keepWorld: false);
        Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
        peg.AttachedBrick = this;
        virtualKiroBrick.UpdateWorldOutline();
        Building.AnchorBrick(virtualKiroBrick);
    }

    // With nobody on the ground to do it, the child's next touch clears away what is wrong.
    static void CheckForBricksToRemove()
    {
        if (Train.trainKids.Any(static kid => kid.SnapPeg is null && !kid.IsInAir && !kid.IsDragged)) return;
        foreach (var peg in Train.NumberPegs)
            if (peg is { IsWrong: true, AttachedBrick: { } brick }) brick.SnapBack();
    }

    static void ClearTrainOfAnimals()
    {
        foreach (var kid in Train.trainKids) kid.ClearTheWay();
        Train.trainCat.OrNull()?.ClearTheWay();
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var camera = Camera.For(this);
        var plane = DragPlane.Through(new(0, 0, dragZPos));
        Detach();
        Transform.Rotation = Quaternion.Identity;
        // Where it is seen stays where the finger has it.
        var seen = GeometryClasses.FindPlaneAndRayIntersectionPoint(plane, new(camera.Transform.Position,
            (Transform.Position - camera.Transform.Position).Normalized())) ?? Transform.Position;
        var offset = (seen - (plane.PointUnder(pointer, camera) ?? seen)) with { Z = 0 };
        var approach = new SnapMotion(snapSmoothTime, clickSmoothTime, clicksWhenDown: true);
        hasClicked = false;
        NumberPeg? last = null;
        while (touchEventData == pointer && pointer.IsDown)
        {
            var target = (plane.PointUnder(pointer, camera) ?? seen) + offset;
            target.Y = MathF.Max(target.Y, 0);
            var peg = PegNear(target, pointer);
            if (peg != last || peg is null)
            {
                if (hasClicked || approach.IsAligned && peg is null) aSource.PlayOneShot(unclickClip);
                hasClicked = false;
                approach.IsUnderWay = peg is not null;
                last = peg;
            }
            if (peg is null) Transform.Position = target;
            else
            {
                var position = peg.Transform.Position;
                if (approach.TrySnap(Transform, position))
                {
                    hasClicked = true;
                    aSource.PlayOneShot(clickClip);
                }
                var (point, rotation) = approach.Next(Transform, position, Quaternion.Identity, hover: peg.pegHeight);
                Transform.SetPose(point, rotation);
            }
            station.RecordTouch();
            yield return Wait.Frame;
        }
        // Lifted without a word.
        if (touchEventData == pointer) OnPointerUp(pointer);
    }

    // In a bow, and the last bit straight down.
    IEnumerator<Wait> AutoSnap(NumberPeg peg)
    {
        const float Above = 2 * Grid.Layer;
        ClearTrainOfAnimals();
        var start = Transform.Position;
        float bow = ArcHeightTo(peg.Transform.Position, 2);
        PutOn(peg);
        Interactable = false;
        yield return Over(.5f, progress => Transform.Position = Curves.Throw(start, peg.Transform.Position.Add(y: Above), bow, progress));
        yield return Over(.1f, progress => Transform.Position = peg.Transform.Position.Add(y: Above * (1 - progress)));
        Transform.LocalPosition = default;
        aSource.PlayOneShot(clickClip);
        Station.CorrectDrop(this);
    }
}
