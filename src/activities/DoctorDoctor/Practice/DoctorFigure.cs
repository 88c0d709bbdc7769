namespace Mobbi.DoctorDoctor;

/// <summary>Anybody in the practice: hops onto seats and down from them, whatever its height above the floor.</summary>
abstract class DoctorFigure : MobbiTottle
{
    public CharacterId id;
    public KeyCurve jumpCurve = new((0, 0), (.25f, .70710677f), (.5f, 1), (.75f, .70710677f), (1, 0));

    /// <summary>Is moved to wherever it jumps.</summary>
    public Transform jumpPoint = null!;

    public static Transform Viewer => Camera.Main!.Transform;

    public override bool CanEnterState(ITottleState? state) =>
        state is JumpingState ? !IsHoldingProp && !IsDragging : base.CanEnterState(state);

    public Wait HopOnto(Errand errand, AttachPoint seat, float seconds, float height) =>
        errand.Step(done => JumpToAttachPoint(seat, seconds, jumpCurve, height, done));

    /// <summary>Leaves its seat, if it has one, in the very step in which it jumps, so that nothing can leave it in the air.</summary>
    public Wait HopTo(Errand errand, Func<Vector3> place, float seconds, float height) => errand.Step(done =>
    {
        jumpPoint.Position = place();
        if (!JumpTo(jumpPoint, seconds, jumpCurve, height, done)) return false;
        Detach();
        animator!.IsSitting = false;
        return true;
    });

    /// <summary>A place on the floor, counted from where it is.</summary>
    public Vector3 FloorAt(float x, float z) => Transform.Position.Add(x: x, z: z) with { Y = GroundLevel };

    /// <summary>Shows it at a place, with nothing to do.</summary>
    public void AppearAt(Vector3 place)
    {
        Object.IsActive = true;
        Rest();
        Transform.Position = place;
    }

    /// <summary>Ends whatever it does and was about to do, and frees its seat.</summary>
    public void Rest()
    {
        StopErrand();
        ClearWhenIdleActions();
        Detach();
        if (CurrentState is not null) TrySetState(new IdleState());
    }
}
