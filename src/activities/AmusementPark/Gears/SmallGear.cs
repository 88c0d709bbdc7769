namespace Mobbi.AmusementPark;

/// <summary>A gear of the tray. It can be carried to a peg, or flies there, and back again when it is let go anywhere else.</summary>
sealed class SmallGear : BoardGear
{
    const float DragDistanceTrigger = 1.25f;
    const float SnapDistance = .6f;
    const float FlightTime = .35f;

    /// <summary>Shown while a tap has selected it.</summary>
    public SceneObject gearOutline = null!;

    GearPeg? activeGearPeg;
    GearUIOption? activeGearUIOption;
    Coroutine? flight;
    Coroutine? wiggle;
    bool isDirectionSnapped;

    /// <summary>It rests on a peg.</summary>
    public bool IsPlaced { get; private set; }

    /// <summary>It rests where no other gear reaches it.</summary>
    public bool IsIdle => IsPlaced && !Game.ActiveGears.Contains(this);

    public bool IsDragging { get; private set; }

    protected override float DegreesPerValue => 45;

    protected override bool CanTurn => activeGearPeg is not null;

    /// <summary>One that turns nothing asks to be taken elsewhere.</summary>
    public void HandleTimeOut() =>
        Over(ref wiggle, GearUIOption.WiggleTime, progress => GearUIOption.Wiggle(gearCanvas, progress), ResetTimeOut);

    public void ResetTimeOut()
    {
        wiggle?.Stop();
        gearCanvas.LocalRotation = Quaternion.Identity;
        gearCanvas.LocalScale = Vector3.One;
    }

    public void SetActiveGerUIOption(GearUIOption option) => activeGearUIOption = option;

    public void SetIsDirectionSnapped(bool state) => isDirectionSnapped = state;

    /// <summary>A second tap takes the selection back.</summary>
    public void SetSelectedGear(bool state)
    {
        if (Game.IsGearsComplete) state = false;
        gearOutline.IsActive = state;
        if (state) Game.SetActiveTapSmallGear(this);
    }

    /// <summary>The game puts it there itself.</summary>
    public void InitilaizeSpawnedGear(GearPeg peg)
    {
        activeGearPeg = peg;
        peg.SetActiveGear(this);
        PlaceOnPeg();
    }

    /// <summary>From the tray to the peg that was tapped.</summary>
    public void TapSpawnGear(GearPeg peg, GearUIOption option)
    {
        Game.ResetTimeout();
        activeGearPeg = peg;
        activeGearUIOption = option;
        peg.SetActiveGear(this);
        Game.SetActiveTapGearUIOption(null);
        option.SetActive(false);
        option.SetActiveTapOption(false);
        Transform.Position = Transform.Position with { X = option.Transform.Position.X, Y = option.Transform.Position.Y };
        Restart(ref flight, GoToSnapPeg(peg));
    }

    /// <summary>From its peg to the one that was tapped.</summary>
    public void TapMoveGear(GearPeg peg)
    {
        isDirectionSnapped = false;
        IsPlaced = false;
        StopSpinning();
        Game.ResetTimeout();
        activeGearPeg?.SetActiveGear(null);
        activeGearPeg = peg;
        peg.SetActiveGear(this);
        SetSelectedGear(false);
        Game.ToggleOffTappedOptions();
        Game.RemoveGear(this);
        Restart(ref flight, GoToSnapPeg(peg));
    }

    /// <summary>Turns it until its teeth sit between those of its neighbours, seen from the big gear.</summary>
    public void SnapDirection()
    {
        if (activeGearPeg is null) return;
        var connected = GetConnectedGears();
        if (connected.Count == 0)
        {
            Transform.LocalRotation = Quaternion.Identity;
            return;
        }
        BoardGear reference = connected[0];
        if (IsTouchingMainGear())
        {
            Game.ResetSmallGearsDirectionSnapped();
            reference = Game.MainLargeGear!;
        }
        else if (NextToMainGear(connected) is { } nearer)
        {
            nearer.SnapDirection();
            return;
        }
        SnapDirectionOverride(reference);
    }

    protected override void HandleTouch(PointerEvent? eventData, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            // Whatever the train does by now, nobody holds it any more.
            case MobbiTouchInputType.LongPressEnd:
                IsLongPress = false;
                return;
            case MobbiTouchInputType.DragEnd:
                EndDrag();
                return;
        }
        if (Train.IsInactive) return;
        switch (type)
        {
            case MobbiTouchInputType.Tap when IsTap(value) && activeGearPeg is not null && !IsDragging:
                Game.ResetTimeout();
                if (Game.ActiveTapSnapPeg is { } peg) TapMoveGear(peg);
                else
                {
                    SetSelectedGear(true);
                    Game.SetActiveTapGearUIOption(null);
                    TapSpinGear();
                }
                break;
            case MobbiTouchInputType.DragBegin:
                if (!Game.IsGearsComplete) SetCanvasLayer(GearsPuzzleController.LiftedOffset);
                Train.PlayEngineLoop(.5f);
                Train.StopDrivingCoroutine();
                Game.ToggleOffTappedOptions();
                Take();
                BeginRotation(GetPointerWorldPosition(eventData!));
                break;
            case MobbiTouchInputType.DragUpdate:
                IsDragging = true;
                SetSelectedGear(false);
                Take();
                Drag(GetPointerWorldPosition(eventData!));
                break;
            case MobbiTouchInputType.LongPressBegin:
                SetSelectedGear(false);
                LongHoldTurning();
                break;
        }
    }

    void Take()
    {
        // On its way back to the tray it would otherwise vanish there, even from a peg that a quick finger has put it on meanwhile.
        flight?.Stop();
        Transform.LocalScale = Vector3.One;
        Game.ResetTimeout();
        if (Game.ActiveGear is null) Game.SetActiveGear(this);
    }

    void Drag(Vector3 point)
    {
        if (activeGearPeg is { } own && (Game.IsGearsComplete
            || IsPlaced && ToBoard(point - Transform.Position).Length() < DragDistanceTrigger))
        {
            Transform.Position = PositionOn(own);
            DragSpin(point);
            return;
        }
        if (IsPlaced)
        {
            activeGearPeg?.SetActiveGear(null);
            Game.SetActiveTapSnapPeg(null);
            Game.SetActiveDragSmallGear(this);
            Game.RemoveGear(this);
            SetCanvasLayer(GearsPuzzleController.LiftedOffset);
        }
        if (activeGearPeg is null) activeGearPeg = GetSnapPeg(point);
        else if (ToBoard(PositionOn(activeGearPeg) - point).Length() > SnapDistance)
        {
            Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Unclick);
            activeGearPeg.SetActiveGear(null);
            activeGearPeg = null;
            isDirectionSnapped = false;
            IsPlaced = false;
        }
        Transform.Position = activeGearPeg is { } peg ? PositionOn(peg) : point;
        BeginRotation(point);
    }

    void EndDrag()
    {
        IsDragging = false;
        SetSelectedGear(false);
        LetGo();
        if (Game.IsGearsComplete) return;
        Game.SetActiveDragSmallGear(null);
        if (activeGearPeg is null)
        {
            Restart(ref flight, ReturnToUI());
            return;
        }
        bool wasSpinning = IsPlaced;
        Transform.Position = PositionOn(activeGearPeg);
        PlaceOnPeg(align: !wasSpinning);
        Game.CheckLevelComplete();
    }

    void PlaceOnPeg(bool align = true)
    {
        IsPlaced = true;
        gearOutline.IsActive = false;
        SetCanvasLayer(0);
        Game.AddGear(this, activeGearPeg!);
        if (align) SnapDirection();
    }

    // Where its middle is when it stands there.
    Vector3 PositionOn(GearPeg peg) => peg.Transform.Position with { Z = Transform.Position.Z };

    GearPeg? GetSnapPeg(Vector3 point)
    {
        var peg = Game.ActivePegs.Where(peg => peg.ActiveGear is null && peg != Game.MainPeg
                && ToBoard(PositionOn(peg) - point).Length() < SnapDistance)
            .MinBy(peg => ToBoard(PositionOn(peg) - point).Length());
        if (peg is null) return null;
        Game.PlayAudio(GearsPuzzleController.AudioID.Brick_Click);
        peg.SetActiveGear(this);
        return peg;
    }

    List<BoardGear> GetConnectedGears() => [.. Neighbours().Where(Game.ActiveGears.Contains)];

    public bool IsTouchingMainGear() => Neighbours().Contains(Game.MainLargeGear!);

    // Outward from this one, three steps at most.
    SmallGear? NextToMainGear(List<BoardGear> connected)
    {
        for (int pass = 0; pass < 3 && connected.Count > 0; pass++)
        {
            var small = connected.OfType<SmallGear>().ToList();
            if (small.Find(static gear => gear.IsTouchingMainGear()) is { } found) return found;
            connected = [.. small.Where(gear => gear != this).SelectMany(static gear => gear.GetConnectedGears())];
        }
        return null;
    }

    void SnapDirectionOverride(BoardGear previousGear)
    {
        var tip = previousGear.CogTips.MinBy(tip => Vector3.DistanceSquared(tip.Position, Transform.Position));
        if (!isDirectionSnapped && tip is not null)
        {
            // There is a gap at its top.
            Transform.Rotation = Angle.LookRotation(Vector3.UnitZ, new Vector3(ToBoard(tip.Position - Transform.Position), 0));
            isDirectionSnapped = true;
        }
        foreach (var gear in GetConnectedGears().OfType<SmallGear>())
            if (gear != previousGear) gear.SnapDirectionOverride(this);
    }

    IEnumerator<Wait> GoToSnapPeg(GearPeg peg)
    {
        var start = Transform.LocalPosition;
        var target = Transform.ToLocalPosition(PositionOn(peg));
        SetCanvasLayer(GearsPuzzleController.LiftedOffset);
        Game.PlayAudio(GearsPuzzleController.AudioID.Item_Transition);
        yield return Over(FlightTime, progress =>
        {
            Transform.LocalPosition = Vector3.Lerp(start, target, progress)
                + GearsPuzzleController.ToBoardPosition(0, 350 * MathF.Sin(MathF.PI * progress));
            Transform.LocalScale = new(float.Lerp(1.3f, 1, progress));
        });
        Transform.LocalPosition = target;
        PlaceOnPeg();
        Game.CheckLevelComplete();
    }

    IEnumerator<Wait> ReturnToUI()
    {
        Game.PlayAudio(GearsPuzzleController.AudioID.Item_Transition);
        var start = Transform.Position;
        var option = activeGearUIOption!;
        yield return Over(FlightTime, progress =>
        {
            var target = option.Transform.Position with { Z = start.Z };
            Transform.Position = Vector3.Lerp(start, target, progress) + new Vector3(0, 1.5f * MathF.Sin(MathF.PI * progress), 0);
        });
        option.SetActive(true);
        Game.RemoveSmallGear(this);
    }
}
