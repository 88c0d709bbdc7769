namespace Mobbi.SchoolDays;

/// <summary>
/// Child in a wheelchair. When the child rides the rocking horse, a second figure without the wheelchair takes its place, and an empty
/// wheelchair waits beside the horse.
/// </summary>
public sealed class WheelChairKid_CLAS : Tottle_CLAS
{
    /// <summary>Figure of the same child without the wheelchair, for the rocking horse.</summary>
    public Tottle_CLAS rider = null!;

    /// <summary>Empty wheelchair. A tap on it brings the child back.</summary>
    public TapResponse fakeWheelChair = null!;

    /// <summary>Saddle of the rocking horse.</summary>
    public AttachPoint RockingHorseAP = null!;

    /// <summary>Place for the wheelchair beside the rocking horse.</summary>
    public AttachPoint WheelChairSpot = null!;

    public bool IsRiding => rider.Object.IsActive;

    /// <summary>Figure that currently represents the child: the rider or this one.</summary>
    public Tottle_CLAS Present => IsRiding ? rider : this;

    /// <summary>Puts the child on the rocking horse.</summary>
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

    /// <summary>Brings the child back from the rocking horse into the wheelchair.</summary>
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
        Do(RollAway);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        rider.assemblePoint = assemblePoint;
        rider.toiletJumpPoint = toiletJumpPoint;
        fakeWheelChair.Touched += EnableRHDetachment;
    }

    IEnumerator<Wait> RollAway(FigureTask task)
    {
        yield return task.Seek(toiletJumpPoint.Transform, 0);
        AttachToPoint(toiletJumpPoint);
    }
}
