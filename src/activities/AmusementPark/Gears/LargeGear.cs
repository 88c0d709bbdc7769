namespace Mobbi.AmusementPark;

/// <summary>Large gear of the gear puzzle, which pushes the train. The player cannot remove it from its peg.</summary>
sealed class LargeGear : BoardGear
{
    /// <summary>Duration of the large gear's wiggle as an idle prompt, in seconds.</summary>
    const float WiggleTime = .8f;

    Coroutine? wiggle;

    /// <summary>Whether the large gear is wiggling as an idle prompt.</summary>
    public bool IsTimeoutActive { get; private set; }

    protected override float DegreesPerSpeedUnit => 30;

    protected override bool IsTurnedByPlayer => touchInput.IsDragging;

    /// <summary>Wiggles the large gear and all connected gears as an idle prompt.</summary>
    public void HandleTimeOut()
    {
        // Two waves, which turn the gear to and fro twice.
        const float WiggleAngle = 4 * MathF.PI;
        const float WiggleStrength = .5f;
        var restRotation = Transform.Rotation;
        IsTimeoutActive = true;
        Over(ref wiggle, WiggleTime, progress =>
        {
            float speed = MathF.Sin(WiggleAngle * progress) * GearsPuzzleController.TapRotationSpeed * WiggleStrength;
            SetGearRotationSpeed(speed, direction: 1);
        }, () =>
        {
            IsTimeoutActive = false;
            Train.chimneyPivot.ResetChimneyScale();
            Transform.Rotation = restRotation;
        });
    }

    public void ResetTimeOut()
    {
        IsTimeoutActive = false;
        wiggle?.Stop();
    }

    protected override void OnSpinning() => ResetTimeOut();

    protected override void RotateBy(float speed, int direction)
    {
        base.RotateBy(speed, direction);
        Train.Move(direction * speed);
    }

    protected override void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        // Handle the end of a long press even while the train is leaving.
        if (type == MobbiTouchInputType.LongPressEnd) IsLongPress = false;
        if (!Train.IsDriving) return;
        switch (type)
        {
            case MobbiTouchInputType.Tap when IsTap(value) && !touchInput.IsDragging:
                Game.ResetTimeout();
                TapSpinGear();
                break;
            case MobbiTouchInputType.DragBegin:
                BeginDrag(GetPointerWorldPosition(pointer!));
                break;
            case MobbiTouchInputType.DragUpdate:
                TakeControl();
                ContinueDragSpin(GetPointerWorldPosition(pointer!));
                break;
            case MobbiTouchInputType.DragEnd:
                ReleaseGear();
                break;
            case MobbiTouchInputType.LongPressBegin:
                StartLongHold();
                break;
        }
    }

    void BeginDrag(Vector3 position)
    {
        StopSpinning();
        TakeControl();
        Train.StopDrivingCoroutine();
        Game.ResetSmallGearsDirectionSnapped();
        Train.PlayEngineLoop(.5f);
        StartDragSpin(position);
    }

    void TakeControl()
    {
        Game.ResetTimeout();
        if (Game.ActiveGear is null) Game.SetActiveGear(this);
    }
}
