namespace Mobbi.SchoolDays;

/// <summary>
/// Kid in a wheelchair. On the rocking horse, a second figure without the wheelchair takes its place, and an empty wheelchair waits beside
/// the horse.
/// </summary>
public sealed class WheelChairKid_CLAS : Tottle_CLAS
{
    /// <summary>Second figure of the same kid, without the wheelchair, for riding the rocking horse.</summary>
    public Tottle_CLAS rider = null!;

    /// <summary>Empty wheelchair beside the rocking horse. Tapping it brings the kid back to the wheelchair.</summary>
    public TapResponse fakeWheelChair = null!;

    /// <summary>Attach point on the saddle of the rocking horse.</summary>
    public AttachPoint RockingHorseAP = null!;

    /// <summary>Attach point for the wheelchair beside the rocking horse.</summary>
    public AttachPoint WheelChairSpot = null!;

    public bool IsRiding => rider.Object.IsActive;

    /// <summary>Figure that currently represents the kid: the rider while on the rocking horse, otherwise this one.</summary>
    public Tottle_CLAS VisibleFigure => IsRiding ? rider : this;

    protected override void OnStarted()
    {
        base.OnStarted();
        rider.assemblePoint = assemblePoint;
        rider.toiletJumpPoint = toiletJumpPoint;
        fakeWheelChair.Tapped += EnableRHDetachment;
    }

    /// <summary>Moves the kid from the wheelchair onto the rocking horse.</summary>
    public void EnableRHAttachment()
    {
        if (IsRiding) return;
        StopTask();
        fakeWheelChair.Transform.SetPose(Transform.Position, Transform.Rotation);
        fakeWheelChair.Object.IsActive = true;
        rider.Object.IsActive = true;
        rider.IsDraggable = false;
        rider.AttachToPoint(RockingHorseAP);
        Object.IsActive = false;
    }

    /// <summary>Moves the kid from the rocking horse back into the wheelchair.</summary>
    public void EnableRHDetachment()
    {
        if (!IsRiding) return;
        rider.Detach();
        fakeWheelChair.Object.IsActive = false;
        rider.Object.IsActive = false;
        Object.IsActive = true;
        Detach();
        TrySetState(new IdleState());
        AttachToPoint(WheelChairSpot);
    }

    // A wheelchair that is dropped on the rocking horse itself is parked beside it.
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (IsAttached || eventData.IsDown || !WheelChairSpot.CanAttach(this)) return;
        if (new DropArea(Object, Camera.Main!, eventData).FindDropTarget([RockingHorseAP]) is null) return;
        AttachToPoint(WheelChairSpot);
        animator.IsInAir = false;
    }

    /// <summary>Makes the kid roll away from the toilet after a visit.</summary>
    public override void JumpOffToilet()
    {
        Detach();
        TrySetState(new IdleState());
        StartTask(RollAway);
    }

    IEnumerator<Wait> RollAway(FigureTask task)
    {
        yield return task.Seek(toiletJumpPoint.Transform, stoppingDistance: 0);
        AttachToPoint(toiletJumpPoint);
    }
}
