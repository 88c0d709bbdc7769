namespace Mobbi.SchoolDays;

/// <summary>
/// A child in a wheelchair, which stays parked while the child rides the rocking horse. A tap on it brings the child back.
/// </summary>
public sealed class WheelChairKid_CLAS : Tottle_CLAS
{
    /// <summary>The same child without the wheelchair, for the saddle.</summary>
    public Tottle_CLAS rider = null!;

    /// <summary>The empty wheelchair.</summary>
    public TapResponse fakeWheelChair = null!;

    /// <summary>The saddle.</summary>
    public AttachPoint RockingHorseAP = null!;

    /// <summary>Where the wheelchair waits beside the horse.</summary>
    public AttachPoint WheelChairSpot = null!;

    public bool IsRiding => rider.Object.IsActive;

    /// <summary>Whoever celebrates or listens now.</summary>
    public Tottle_CLAS Present => IsRiding ? rider : this;

    public void EnableRHAttachment()
    {
        if (IsRiding) return;
        StopTask();
        var target = Transform;
        fakeWheelChair.Transform.SetPose(target.Position, target.Rotation);
        fakeWheelChair.Object.IsActive = true;
        rider.Object.IsActive = true;
        rider.IsDraggable = false;
        rider.AttachToPoint(RockingHorseAP);
        Object.IsActive = false;
    }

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

    /// <summary>Rolls away from the toilet.</summary>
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
