namespace Mobbi.AmusementPark;

/// <summary>The big gear that drives the train. It never leaves its peg.</summary>
sealed class LargeGear : BoardGear
{
    const float WiggleTime = .8f;

    Coroutine? wiggle;

    /// <summary>It wiggles to be noticed.</summary>
    public bool IsTimeoutActive { get; private set; }

    protected override float DegreesPerValue => 30;

    protected override bool IsLedByFinger => touchInput.IsDragging;

    /// <summary>Swings to and fro, and all that mesh with it do too.</summary>
    public void HandleTimeOut()
    {
        var rest = Transform.Rotation;
        IsTimeoutActive = true;
        Over(ref wiggle, WiggleTime,
            progress => SetGearRotationSpeed(MathF.Sin(4 * MathF.PI * progress) * GearsPuzzleController.TapRotationSpeed * .5f, 1, null),
            () =>
            {
                IsTimeoutActive = false;
                Train.chimneyPivot.ResetChimneyScale();
                Transform.Rotation = rest;
            });
    }

    public void ResetTimeOut()
    {
        IsTimeoutActive = false;
        wiggle?.Stop();
    }

    protected override void OnSpinning() => ResetTimeOut();

    protected override void Turn(float value, int direction)
    {
        base.Turn(value, direction);
        Train.Move(direction * value);
    }

    protected override void HandleTouch(PointerEvent? eventData, float value, MobbiTouchInputType type)
    {
        // Who holds it while the train drives off lets go of it all the same.
        if (type == MobbiTouchInputType.LongPressEnd) IsLongPress = false;
        if (Train.IsInactive) return;
        switch (type)
        {
            case MobbiTouchInputType.Tap when IsTap(value) && !touchInput.IsDragging:
                Game.ResetTimeout();
                TapSpinGear();
                break;
            case MobbiTouchInputType.DragBegin:
                StopSpinning();
                Take();
                Train.StopDrivingCoroutine();
                Game.ResetSmallGearsDirectionSnapped();
                Train.PlayEngineLoop(.5f);
                BeginRotation(GetPointerWorldPosition(eventData!));
                break;
            case MobbiTouchInputType.DragUpdate:
                Take();
                DragSpin(GetPointerWorldPosition(eventData!));
                break;
            case MobbiTouchInputType.DragEnd:
                LetGo();
                break;
            case MobbiTouchInputType.LongPressBegin:
                LongHoldTurning();
                break;
        }
    }

    void Take()
    {
        Game.ResetTimeout();
        if (Game.ActiveGear is null) Game.SetActiveGear(this);
    }
}
