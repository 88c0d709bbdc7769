namespace Mobbi.AmusementPark;

/// <summary>
/// Small gear of the gear puzzle, which the player places on a peg by dragging or tapping. A gear dropped anywhere else returns to the
/// tray.
/// </summary>
sealed class SmallGear : BoardGear
{
    /// <summary>
    /// Minimum distance from the gear's centre at which a drag pulls the gear off its peg, in units. A drag closer to the centre spins the
    /// gear.
    /// </summary>
    const float DragDistanceTrigger = 1.25f;

    /// <summary>Maximum distance at which a dragged gear snaps to a peg, in units.</summary>
    const float SnapDistance = .6f;

    /// <summary>Ring that marks the gear as selected.</summary>
    public SceneObject gearOutline = null!;

    readonly TeethAlignment teeth;
    readonly GearFlight flight;
    GearPeg? activeGearPeg;
    GearUIOption? activeGearUIOption;
    Coroutine? wiggle;

    public SmallGear()
    {
        teeth = new(this);
        flight = new(this);
    }

    /// <summary>Whether the gear rests on a peg.</summary>
    public bool IsPlaced { get; private set; }

    /// <summary>Whether the gear rests on a distractor peg, where it does not mesh with the other gears.</summary>
    public bool IsIdle => IsPlaced && !Game.ActiveGears.Contains(this);

    public bool IsDragging { get; private set; }

    protected override float DegreesPerSpeedUnit => 45;

    protected override bool CanTurn => activeGearPeg is not null;

    /// <summary>Places a newly spawned gear on a peg immediately, without an animation.</summary>
    public void InitilaizeSpawnedGear(GearPeg peg)
    {
        OccupyPeg(peg);
        PlaceOnPeg();
    }

    /// <summary>Makes a newly spawned gear fly from the tray to a peg.</summary>
    public void TapSpawnGear(GearPeg peg, GearUIOption option)
    {
        Game.ResetTimeout();
        activeGearUIOption = option;
        OccupyPeg(peg);
        Game.SetActiveTapGearUIOption(null);
        option.SetActive(false);
        option.SetActiveTapOption(false);
        Transform.Position = Transform.Position with { X = option.Transform.Position.X, Y = option.Transform.Position.Y };
        flight.FlyToPeg(peg);
    }

    /// <summary>Places the gear on its target peg. Called at the end of the flight animation.</summary>
    public void Land()
    {
        PlaceOnPeg();
        Game.CheckLevelComplete();
    }

    /// <summary>Makes the gear fly from its peg to another one.</summary>
    public void TapMoveGear(GearPeg peg)
    {
        StopSpinning();
        Game.ResetTimeout();
        LeavePeg();
        OccupyPeg(peg);
        SetSelectedGear(false);
        Game.ToggleOffTappedOptions();
        Game.RemoveGear(this);
        flight.FlyToPeg(peg);
    }

    protected override void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            // Handle the end of a touch even while the train is entering or leaving.
            case MobbiTouchInputType.LongPressEnd:
                IsLongPress = false;
                return;
            case MobbiTouchInputType.DragEnd:
                EndDrag();
                return;
        }
        if (!Train.IsDriving) return;
        switch (type)
        {
            case MobbiTouchInputType.Tap when IsTap(value) && activeGearPeg is not null && !IsDragging:
                HandleTap();
                break;
            case MobbiTouchInputType.DragBegin:
                BeginDrag(pointer!);
                break;
            case MobbiTouchInputType.DragUpdate:
                ContinueDrag(pointer!);
                break;
            case MobbiTouchInputType.LongPressBegin:
                SetSelectedGear(false);
                StartLongHold();
                break;
        }
    }

    void HandleTap()
    {
        Game.ResetTimeout();
        if (Game.ActiveTapSnapPeg is { } peg)
        {
            TapMoveGear(peg);
            return;
        }
        SetSelectedGear(true);
        Game.SetActiveTapGearUIOption(null);
        TapSpinGear();
    }

    /// <summary>Selects or deselects the gear. Once all gears of the level are in place, gears can no longer be selected.</summary>
    public void SetSelectedGear(bool isSelected)
    {
        bool showsOutline = isSelected && !Game.IsGearsComplete;
        gearOutline.IsActive = showsOutline;
        if (showsOutline) Game.SetActiveTapSmallGear(this);
    }

    void BeginDrag(PointerEvent pointer)
    {
        if (!Game.IsGearsComplete) SetCanvasLayer(GearsPuzzleController.LiftedOffset);
        Train.PlayEngineLoop(.5f);
        Train.StopDrivingCoroutine();
        Game.ToggleOffTappedOptions();
        TakeControl();
        StartDragSpin(GetPointerWorldPosition(pointer));
    }

    void ContinueDrag(PointerEvent pointer)
    {
        IsDragging = true;
        SetSelectedGear(false);
        TakeControl();
        Drag(GetPointerWorldPosition(pointer));
    }

    void TakeControl()
    {
        // Stop the flight. Otherwise, the gear would disappear in the tray, even if the player has placed it on a peg in the meantime.
        flight.Stop();
        Transform.LocalScale = Vector3.One;
        Game.ResetTimeout();
        if (Game.ActiveGear is null) Game.SetActiveGear(this);
    }

    /// <summary>Handles a drag: spins the gear on its peg, or moves the gear with the pointer.</summary>
    /// <param name="point">Position of the pointer, in world space.</param>
    void Drag(Vector3 point)
    {
        bool isNearCentre = ToBoard(point - Transform.Position).Length() < DragDistanceTrigger;
        bool mustStayOnPeg = Game.IsGearsComplete || IsPlaced && isNearCentre;
        if (mustStayOnPeg && activeGearPeg is { } currentPeg)
        {
            Transform.Position = GetPosition(currentPeg);
            ContinueDragSpin(point);
            return;
        }
        if (activeGearPeg is null) SnapToPegNear(point);
        else if (GetDistance(activeGearPeg, point) > SnapDistance) PullOffPeg();
        Transform.Position = activeGearPeg is { } peg ? GetPosition(peg) : point;
        StartDragSpin(point);
    }

    void SnapToPegNear(Vector3 point)
    {
        if (FindFreePeg(point) is not { } peg) return;
        Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Click);
        OccupyPeg(peg);
    }

    /// <summary>Returns the closest free peg within snapping distance of a point, or null.</summary>
    GearPeg? FindFreePeg(Vector3 point)
    {
        var freePegs = Game.ActivePegs.Where(peg => peg.ActiveGear is null && peg != Game.MainPeg);
        return freePegs.Where(peg => GetDistance(peg, point) < SnapDistance).MinBy(peg => GetDistance(peg, point));
    }

    float GetDistance(GearPeg peg, Vector3 point) => ToBoard(GetPosition(peg) - point).Length();

    /// <summary>Returns the world position of this gear on the given peg.</summary>
    public Vector3 GetPosition(GearPeg peg) => peg.Transform.Position with { Z = Transform.Position.Z };

    void OccupyPeg(GearPeg peg)
    {
        activeGearPeg = peg;
        peg.SetActiveGear(this);
    }

    void PullOffPeg()
    {
        if (IsPlaced) RemoveFromBoard();
        Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Unclick);
        LeavePeg();
    }

    void LeavePeg()
    {
        activeGearPeg?.SetActiveGear(null);
        activeGearPeg = null;
        teeth.isDirectionSnapped = false;
        IsPlaced = false;
    }

    void RemoveFromBoard()
    {
        Game.SetActiveTapSnapPeg(null);
        Game.SetActiveDragSmallGear(this);
        Game.RemoveGear(this);
        SetCanvasLayer(GearsPuzzleController.LiftedOffset);
    }

    void EndDrag()
    {
        IsDragging = false;
        SetSelectedGear(false);
        ReleaseGear();
        if (Game.IsGearsComplete) return;
        Game.SetActiveDragSmallGear(null);
        if (activeGearPeg is null)
        {
            flight.FlyToTray(activeGearUIOption!);
            return;
        }
        Transform.Position = GetPosition(activeGearPeg);
        PlaceOnPeg(alignsTeeth: !IsPlaced);
        Game.CheckLevelComplete();
    }

    void PlaceOnPeg(bool alignsTeeth = true)
    {
        IsPlaced = true;
        gearOutline.IsActive = false;
        SetCanvasLayer(0);
        Game.AddGear(this, activeGearPeg!);
        if (alignsTeeth) SnapDirection();
    }

    public void SetActiveGerUIOption(GearUIOption option) => activeGearUIOption = option;

    /// <summary>Rotates the gear so that its teeth mesh with those of its neighbours, starting from the large gear if possible.</summary>
    public void SnapDirection()
    {
        if (activeGearPeg is not null) teeth.Align();
    }

    /// <summary>Aligns the gear's teeth with those of an aligned neighbour, and then aligns the rest of the gear chain.</summary>
    public void SnapDirectionOverride(BoardGear previousGear) => teeth.AlignWith(previousGear);

    public void SetIsDirectionSnapped(bool isSnapped) => teeth.isDirectionSnapped = isSnapped;

    /// <summary>Returns the gears that mesh with this one and are on the correct pegs.</summary>
    public List<BoardGear> GetConnectedGears() => [.. GetNeighbours().Where(Game.ActiveGears.Contains)];

    public bool IsTouchingMainGear() => GetNeighbours().Contains(Game.MainLargeGear!);

    /// <summary>Wiggles the gear as an idle prompt, to show the player that it is on a wrong peg.</summary>
    public void HandleTimeOut() =>
        Over(ref wiggle, GearUIOption.WiggleTime, progress => GearUIOption.Wiggle(gearCanvas, progress), ResetTimeOut);

    public void ResetTimeOut()
    {
        wiggle?.Stop();
        gearCanvas.LocalRotation = Quaternion.Identity;
        gearCanvas.LocalScale = Vector3.One;
    }
}
