namespace Mobbi.SchoolDays;

/// <summary>
/// Component for a child in a wheelchair. On the rocking horse, the child is replaced by a second figure without the wheelchair, and an
/// empty wheelchair waits beside the horse.
/// </summary>
public sealed class WheelChairKid_CLAS : Tottle_CLAS
{
    /// <summary>Figure of the same child without the wheelchair, which rides the rocking horse.</summary>
    public Tottle_CLAS rider = null!;

    /// <summary>Empty wheelchair beside the rocking horse. When tapped, it brings the child back.</summary>
    public TapResponse fakeWheelChair = null!;

    /// <summary>Attach point on the saddle of the rocking horse.</summary>
    public AttachPoint RockingHorseAP = null!;

    /// <summary>Attach point for the wheelchair, beside the rocking horse.</summary>
    public AttachPoint WheelChairSpot = null!;

    public bool IsRiding => rider.Object.IsActive;

    /// <summary>Figure that currently represents the child: the rider on the rocking horse, or this figure.</summary>
    public Tottle_CLAS VisibleFigure => IsRiding ? rider : this;

    protected override void OnStarted()
    {
        base.OnStarted();
        rider.assemblePoint = assemblePoint;
        rider.toiletJumpPoint = toiletJumpPoint;
        fakeWheelChair.Tapped += EnableRHDetachment;
    }

    /// <summary>Moves the child from the wheelchair to the rocking horse.</summary>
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

    /// <summary>Moves the child from the rocking horse back into the wheelchair.</summary>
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

    /// <summary>Makes the child roll away from the toilet.</summary>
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
