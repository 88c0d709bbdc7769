namespace Mobbi.NumberTrain;

/// <summary>
/// A brick of one colour, which belongs into the carriage of that colour. The lids below it open for it, and into a wrong carriage it goes
/// too, but not for long.
/// </summary>
public sealed class LoadUpBrick : RowBrick
{
    /// <summary>The depth at which fingers carry it.</summary>
    const float dragZPos = -4.2f;

    /// <summary>Units up where lids begin to open and where they are as open as they get.⧉2</summary>
    const float Low = 1;
    const float Height = 2;

    /// <summary>Above a carriage from where it hops into it, or falls.</summary>
    const float DropHeight = 1.5f;

    public ModelRenderer look = null!;

    public int ColorIndex { get; private set; }

    LoadUpStation Station => (LoadUpStation)station;

    static IEnumerable<Carriage> Carriages => Train.carriages.Where(static carriage => carriage.IsActiveAndEnabled);

    // Where it is seen before the train.
    float ProjectedX
    {
        get
        {
            var eye = Camera.For(this).Transform.Position;
            return GeometryClasses.GetPlaneAndRayIntersectionPoint(Train.DraggingPlane,
                new(eye, (Transform.Position - eye).Normalized())).X;
        }
    }

    public void SetColor(int index, Colour colour)
    {
        ColorIndex = index;
        look.Colour = colour;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        Transform.Position = DragPlane.Through(new(0, 0, dragZPos)).PointUnder(pointer, Camera.For(this)) is { } point
            ? point with { Y = MathF.Max(point.Y, 0) } : Transform.Position;
        EvaluateOpenFlapsStatesOnCarriages();
        station.RecordTouch();
    }

    /// <summary>The lids of the carriage below it open as it is lifted.</summary>
    public void EvaluateOpenFlapsStatesOnCarriages()
    {
        float lifted = Math.Clamp((Transform.Position.Y - Low) / (Height - Low), 0, 1);
        float x = ProjectedX;
        foreach (var carriage in Train.carriages)
            carriage.SetOpenProgress(lifted * (.75f - MathF.Abs(carriage.Transform.Position.X - x) / Train.CarriageLength));
    }

    public Carriage? GetClosestCarriage()
    {
        if (Transform.Position.Y < Low) return null;
        float x = ProjectedX;
        return Carriages.Where(carriage => WayTo(carriage) < .55f * Train.CarriageLength).MinBy(WayTo);

        float WayTo(Carriage carriage) => MathF.Abs(carriage.Transform.Position.X - x);
    }

    public static Carriage? GetOpenCargoCarriage() => Carriages.FirstOrDefault(static carriage => carriage.IsCargoOpen);

    public void GoToCarriage(Carriage carriage) => Fly(HopInto(carriage));

    protected override void HandleTaken(PointerEvent pointer)
    {
        (SnapPegForHuman.AttachedItem as TrainKid)?.JumpOff();
        (SnapPegForHuman.AttachedItem as TrainCat)?.JumpOffTrain();
        foreach (var kid in Train.trainKids) kid.ObjectOfInterest = Transform;
    }

    protected override void HandleLetGo(PointerEvent pointer)
    {
        foreach (var carriage in Train.carriages)
            if (!carriage.IsCargoOpen) carriage.CloseCabins();
        if (pointer.IsDragging && GetClosestCarriage() is { } below) GoToCarriage(below);
        else if (GetOpenCargoCarriage() is { } open && open.ColorIndex == ColorIndex) GoToCarriage(open);
        else
        {
            Station.DoPromptOnColorCarriage(ColorIndex);
            SnapBack();
        }
        foreach (var kid in Train.trainKids) kid.LookAround();
    }

    IEnumerator<Wait> HopInto(Carriage carriage)
    {
        Interactable = false;
        bool closesAfter = !carriage.IsCargoOpen || Station.GetAvailableBrickOfColor(carriage.ColorIndex) is null;
        carriage.OpenCabins();
        var start = Transform.Position;
        float bow = ArcHeightTo(Goal(), 3);
        yield return Over(.5f, progress =>
        {
            Transform.Position = Curves.Throw(start, Goal(), bow, progress);
            if (progress <= .5f || !closesAfter) return;
            closesAfter = false;
            carriage.CloseCabins();
        });
        Transform.Parent = carriage.Transform;
        carriage.loadUpBricks.AddIfMissing(this);
        carriage.ArrangeCargo();
        aSource.PlayOneShot(clickClip);
        if (carriage.ColorIndex == ColorIndex)
        {
            Train.PlayCorrectSFX();
            Station.CorrectDrop();
            yield break;
        }
        Train.PlayIncorrectSFX();
        yield return Wait.Seconds(.67f);
        Station.IncorrectDrop();
        carriage.OpenCabins();
        Transform.Parent = null;
        carriage.loadUpBricks.Remove(this);
        carriage.ArrangeCargo();
        aSource.PlayOneShot(unclickClip);
        var inside = Transform.Position;
        yield return Over(.1f, progress => Transform.Position = inside.Add(y: progress * progress));
        carriage.CloseCabins();
        SnapBack();

        Vector3 Goal() => carriage.Transform.Position.Add(y: DropHeight);
    }
}
