namespace Mobbi.NumberTrain;

/// <summary>
/// Coloured brick that belongs in the carriage of the same colour. While the brick is dragged, the cargo box below it opens. It jumps out
/// of a wrong carriage.
/// </summary>
public sealed class LoadUpBrick : RowBrick
{
    /// <summary>Z coordinate of the brick's drag plane.</summary>
    const float dragZPos = -4.2f;

    /// <summary>Minimum height of a dragged brick for the cargo box below it to open, in units.</summary>
    const float MinOpenHeight = 1;

    /// <summary>Height above the carriage where the brick drops into the cargo box, in units.</summary>
    const float DropHeight = 1.5f;

    static readonly Plane rowPlane = DragPlane.CreateThrough(new(0, 0, dragZPos));

    public ModelRenderer modelRenderer = null!;

    /// <summary>Index of the brick's colour in <see cref="LoadUpStation.colors"/>.</summary>
    public int ColorIndex { get; private set; }

    LoadUpStation Station => (LoadUpStation)station;

    static IEnumerable<Carriage> Carriages => Train.carriages.Where(static carriage => carriage.IsActiveAndEnabled);

    /// <summary>Returns the carriage with an open cargo box, or null.</summary>
    public static Carriage? GetOpenCargoCarriage() => Carriages.FirstOrDefault(static carriage => carriage.IsCargoOpen);

    public void SetColor(int index, Colour colour)
    {
        ColorIndex = index;
        modelRenderer.Colour = colour;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        if (rowPlane.GetPointUnder(pointer, Camera.GetCameraOf(this)) is { } point)
            Transform.Position = point with { Y = MathF.Max(point.Y, 0) };
        EvaluateOpenFlapsStatesOnCarriages();
        station.RestartPromptDelay();
    }

    /// <summary>Opens the cargo box below the brick. The higher the brick, the wider the box opens.</summary>
    public void EvaluateOpenFlapsStatesOnCarriages()
    {
        const float FullyOpenHeight = 2;
        const float MaxOpenProgress = .75f;
        float lift = GeometryClasses.GetNormalizedProgressValue(Transform.Position.Y, MinOpenHeight, FullyOpenHeight, clamp: true);
        foreach (var carriage in Train.carriages)
            carriage.SetOpenProgress(lift * (MaxOpenProgress - GetDistanceInCarriages(carriage)));
    }

    /// <summary>Returns the carriage below the brick, or null if there is none or the brick is too low.</summary>
    public Carriage? GetClosestCarriage()
    {
        const float MaxDistanceInCarriages = .55f;
        if (Transform.Position.Y < MinOpenHeight) return null;
        return Carriages.Where(carriage => GetDistanceInCarriages(carriage) < MaxDistanceInCarriages).MinBy(GetDistanceInCarriages);
    }

    /// <summary>Makes the brick hop into a carriage. It jumps out again if the carriage has the wrong colour.</summary>
    public void GoToCarriage(Carriage carriage) => StartHop(HopInto(carriage));

    protected override void HandlePickUp(PointerEvent pointer)
    {
        MakeFigureJumpOff();
        foreach (var kid in Train.trainKids) kid.ObjectOfInterest = Transform;
    }

    protected override void HandleRelease(PointerEvent pointer)
    {
        foreach (var carriage in Train.carriages.Where(static carriage => !carriage.IsCargoOpen)) carriage.CloseCabins();
        if (FindTargetCarriage(pointer) is { } target) GoToCarriage(target);
        else
        {
            Station.DoPromptOnColorCarriage(ColorIndex);
            SnapBack();
        }
        foreach (var kid in Train.trainKids) kid.LookAround();
    }

    // Returns the horizontal distance between the brick and a carriage as seen from the camera, as a multiple of the carriage's length.
    float GetDistanceInCarriages(Carriage carriage)
    {
        var pointOnTrain = Train.DraggingPlane.Project(Transform.Position, Camera.GetCameraOf(this));
        return MathF.Abs(carriage.Transform.Position.X - pointOnTrain.X) / Train.CarriageLength;
    }

    // Returns the carriage into which the released brick hops, or null. A dragged brick falls into any carriage below it. Otherwise, the
    // brick only hops into an open carriage of its colour.
    Carriage? FindTargetCarriage(PointerEvent pointer)
    {
        if (pointer.IsDragging && GetClosestCarriage() is { } carriageBelow) return carriageBelow;
        var openCarriage = GetOpenCargoCarriage();
        return openCarriage?.ColorIndex == ColorIndex ? openCarriage : null;
    }

    IEnumerator<Wait> HopInto(Carriage carriage)
    {
        Interactable = false;
        // A cargo box that was already open stays open while there are bricks for it.
        bool closesCabins = !carriage.IsCargoOpen || Station.GetAvailableBrickOfColor(carriage.ColorIndex) is null;
        carriage.OpenCabins();
        yield return HopAbove(carriage, closesCabins);
        PutInto(carriage);
        if (carriage.ColorIndex != ColorIndex)
        {
            yield return Wait.For(JumpOutOf(carriage));
            yield break;
        }
        Train.PlayCorrectSFX();
        Station.CorrectDrop();
    }

    // Coroutine in which the brick jumps out of a carriage of the wrong colour, and hops back to its row.
    IEnumerator<Wait> JumpOutOf(Carriage carriage)
    {
        // Time that the brick stays in the wrong carriage, in seconds.
        const float RejectionDelay = .67f;
        const float JumpOutSeconds = .1f;
        Train.PlayIncorrectSFX();
        yield return Wait.Seconds(RejectionDelay);
        Station.IncorrectDrop();
        carriage.OpenCabins();
        TakeOutOf(carriage);
        var positionInCarriage = Transform.Position;
        yield return Over(JumpOutSeconds, progress => Transform.Position = positionInCarriage.Add(y: progress * progress));
        carriage.CloseCabins();
        SnapBack();
    }

    // Makes the brick hop to a point above a carriage. The cargo box can already close during the second half of the hop.
    Wait HopAbove(Carriage carriage, bool closesCabins)
    {
        const float HopSeconds = .5f;
        const float MaxArcHeight = 3;
        var start = Transform.Position;
        float arcHeight = GetArcHeight(GetPositionAbove(carriage), MaxArcHeight);
        return Over(HopSeconds, progress =>
        {
            // The target is recalculated in each frame, because the train may still be moving.
            Transform.Position = Curves.GetThrowPosition(start, GetPositionAbove(carriage), arcHeight, progress);
            bool isAboveCarriage = progress > .5f;
            if (!isAboveCarriage || !closesCabins) return;
            closesCabins = false;
            carriage.CloseCabins();
        });
    }

    static Vector3 GetPositionAbove(Carriage carriage) => carriage.Transform.Position.Add(y: DropHeight);

    void PutInto(Carriage carriage)
    {
        Transform.Parent = carriage.Transform;
        carriage.loadUpBricks.AddIfMissing(this);
        carriage.ArrangeCargo();
        // A tap on the brick, which is visible through the window, opens or closes the cargo box.
        this.Require<Collider>().IsEnabled = false;
        aSource.PlayOneShot(clickClip);
    }

    void TakeOutOf(Carriage carriage)
    {
        Transform.Parent = null;
        carriage.loadUpBricks.Remove(this);
        carriage.ArrangeCargo();
        this.Require<Collider>().IsEnabled = true;
        aSource.PlayOneShot(unclickClip);
    }
}
