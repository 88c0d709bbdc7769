namespace Mobbi.NumberTrain;

/// <summary>
/// Component for a coloured brick that belongs in the carriage of the same colour. While the brick is dragged, the cargo box below it
/// opens. In a wrong carriage, the brick jumps out again.
/// </summary>
public sealed class LoadUpBrick : RowBrick
{
    /// <summary>Z coordinate at which the player drags the brick.</summary>
    const float dragZPos = -4.2f;

    /// <summary>Minimum height of a dragged brick that opens the cargo box below it, in units.</summary>
    const float MinOpenHeight = 1;

    /// <summary>Height of a dragged brick above the cargo box at which the box is fully open, in units.</summary>
    const float FullyOpenHeight = 2;

    /// <summary>Height above a carriage at which a hop into its cargo box ends, in units.</summary>
    const float DropHeight = 1.5f;

    /// <summary>Maximum distance from a carriage at which a released brick lands in it, as a fraction of the carriage length.</summary>
    const float MaxDropDistance = .55f;

    public ModelRenderer modelRenderer = null!;

    /// <summary>Index of the brick's colour in <see cref="LoadUpStation.colors"/>.</summary>
    public int ColorIndex { get; private set; }

    LoadUpStation Station => (LoadUpStation)station;

    static IEnumerable<Carriage> Carriages => Train.carriages.Where(static carriage => carriage.IsActiveAndEnabled);

    // X coordinate on the plane of the train at which the brick appears from the camera's position.
    float ProjectedX
    {
        get
        {
            var eye = Camera.GetCameraOf(this).Transform.Position;
            var direction = (Transform.Position - eye).Normalized();
            return GeometryClasses.GetPlaneAndRayIntersectionPoint(Train.DraggingPlane, new(eye, direction)).X;
        }
    }

    public void SetColor(int index, Colour colour)
    {
        ColorIndex = index;
        modelRenderer.Colour = colour;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        var plane = DragPlane.CreateThrough(new(0, 0, dragZPos));
        var point = plane.GetPointUnder(pointer, Camera.GetCameraOf(this));
        if (point is { } position) Transform.Position = position with { Y = MathF.Max(position.Y, 0) };
        EvaluateOpenFlapsStatesOnCarriages();
        station.RestartPromptDelay();
    }

    /// <summary>Opens the cargo box below the brick. The higher the brick, the wider the lid opens.</summary>
    public void EvaluateOpenFlapsStatesOnCarriages()
    {
        float height = Math.Clamp((Transform.Position.Y - MinOpenHeight) / (FullyOpenHeight - MinOpenHeight), 0, 1);
        float x = ProjectedX;
        foreach (var carriage in Train.carriages)
        {
            float distance = MathF.Abs(carriage.Transform.Position.X - x) / Train.CarriageLength;
            carriage.SetOpenProgress(height * (.75f - distance));
        }
    }

    /// <summary>Returns the carriage below the brick. Null if there is none or the brick is too low.</summary>
    public Carriage? GetClosestCarriage()
    {
        if (Transform.Position.Y < MinOpenHeight) return null;
        float x = ProjectedX;
        return Carriages.Where(carriage => DistanceTo(carriage) < MaxDropDistance * Train.CarriageLength).MinBy(DistanceTo);

        float DistanceTo(Carriage carriage) => MathF.Abs(carriage.Transform.Position.X - x);
    }

    /// <summary>Returns the carriage whose cargo box is open, or null.</summary>
    public static Carriage? GetOpenCargoCarriage() => Carriages.FirstOrDefault(static carriage => carriage.IsCargoOpen);

    /// <summary>Makes the brick hop into a carriage. If the carriage is for another colour, the brick jumps out again.</summary>
    public void GoToCarriage(Carriage carriage) => StartFlight(HopInto(carriage));

    protected override void HandlePickUp(PointerEvent pointer)
    {
        MakeFigureJumpOff();
        foreach (var kid in Train.trainKids) kid.ObjectOfInterest = Transform;
    }

    protected override void HandleRelease(PointerEvent pointer)
    {
        foreach (var carriage in Train.carriages)
        {
            if (!carriage.IsCargoOpen) carriage.CloseCabins();
        }
        var target = FindTargetCarriage(pointer);
        if (target is not null) GoToCarriage(target);
        else
        {
            Station.DoPromptOnColorCarriage(ColorIndex);
            SnapBack();
        }
        foreach (var kid in Train.trainKids) kid.LookAround();
    }

    // Returns the carriage into which the released brick hops, or null. A dragged brick falls into any carriage below it. Otherwise, the
    // brick only hops into an open carriage of its colour.
    Carriage? FindTargetCarriage(PointerEvent pointer)
    {
        var carriageBelow = pointer.IsDragging ? GetClosestCarriage() : null;
        if (carriageBelow is not null) return carriageBelow;
        var openCarriage = GetOpenCargoCarriage();
        return openCarriage?.ColorIndex == ColorIndex ? openCarriage : null;
    }

    IEnumerator<Wait> HopInto(Carriage carriage)
    {
        Interactable = false;
        // A cargo box that was already open stays open while there are bricks for it.
        bool isClosingPending = !carriage.IsCargoOpen || Station.GetAvailableBrickOfColor(carriage.ColorIndex) is null;
        carriage.OpenCabins();
        var start = Transform.Position;
        float arcHeight = GetArcHeight(GetPositionAbove(carriage), 3);
        yield return Over(.5f, progress =>
        {
            // The target is recalculated in each frame, because the train may still be moving.
            Transform.Position = Curves.GetThrowPosition(start, GetPositionAbove(carriage), arcHeight, progress);
            bool isAboveBox = progress > .5f;
            if (!isAboveBox || !isClosingPending) return;
            isClosingPending = false;
            carriage.CloseCabins();
        });
        PutInto(carriage);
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
        TakeOutOf(carriage);
        var positionInBox = Transform.Position;
        yield return Over(.1f, progress => Transform.Position = positionInBox.Add(y: progress * progress));
        carriage.CloseCabins();
        SnapBack();
    }

    static Vector3 GetPositionAbove(Carriage carriage) => carriage.Transform.Position.Add(y: DropHeight);

    void PutInto(Carriage carriage)
    {
        Transform.Parent = carriage.Transform;
        carriage.loadUpBricks.AddIfMissing(this);
        carriage.ArrangeCargo();
        aSource.PlayOneShot(clickClip);
    }

    void TakeOutOf(Carriage carriage)
    {
        Transform.Parent = null;
        carriage.loadUpBricks.Remove(this);
        carriage.ArrangeCargo();
        aSource.PlayOneShot(unclickClip);
    }
}
