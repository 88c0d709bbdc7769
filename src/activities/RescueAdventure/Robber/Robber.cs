namespace Mobbi.RescueAdventure;

/// <summary>
/// A cheeky robber. Out of his cell he runs in circles, and nobody ever gets him but a child who puts him back.
/// </summary>
public sealed class Robber : YardRunner
{
    public ChasingOfficer chasingOfficer = null!;

    public PoliceDog policeDog = null!;

    /// <summary>The middle of his circles. It follows him half the way to each side.</summary>
    public Transform runningAroundPivot = null!;

    public float runningCircleRadius = 1.67f;

    public SoundClip[] provokeClips = [];

    Vector3 initPivotPos;
    float circleDirection = 1;

    protected override YardRunner Other => chasingOfficer;

    protected override float Line => midPoint.Position.Z;

    protected override Vector3 Home => initPivotPos with { Z = Line };

    protected override float TurnTime => .1f;

    protected override float RunSpeed => 2 * walkMaxSpeed;

    protected override bool BelongsInJail => true;

    protected override bool MayTease => base.MayTease || chasingOfficer.IsInJail;

    public void RunAround()
    {
        // Not into her arms.
        var tangent = Tangent(Transform.Position - runningAroundPivot.Position);
        circleDirection = Vector3.Dot(tangent, chasingOfficer.Transform.Position - Transform.Position) < 0 ? 1 : -1;
        StartRunning(donut.IsPresent ? .5f : 0);
        chasingOfficer.Chase();
        ScareDog();
    }

    /// <summary>She has run into him.</summary>
    public void Caught()
    {
        behaviour?.Stop();
        Bump();
    }

    public override void Jailed()
    {
        base.Jailed();
        chasingOfficer.SkipJail();
        if (!chasingOfficer.IsHeld() && !chasingOfficer.IsOnPeg())
        {
            chasingOfficer.Tease();
            chasingOfficer.donut.Catch(DonutDelay);
        }
        if (policeDog.IsFree()) policeDog.BarkAtRobber();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (IsInJail || !policeDog.IsFree()) return;
        if (this.IsOnPeg()) policeDog.BarkAtRobber();
        else ScareDog();
    }

    /// <summary>People carry him along the front of the station, also out of the cell.</summary>
    public override Plane GetDraggingPlane() => DragPlane.Through(midPoint.Position);

    protected override void OnStarted()
    {
        base.OnStarted();
        initPivotPos = runningAroundPivot.Position;
    }

    protected override void StartChase() => RunAround();

    protected override void Resume()
    {
        // Whoever has been carried out of his cell waits to be put back.
        if (!IsInJail || this.IsOnPeg() || chasingOfficer.IsInJail) base.Resume();
    }

    protected override void ShowTease()
    {
        Trigger("Provoke", .3f);
        PlayOnce(Chance.Pick(provokeClips));
    }

    /// <summary>Now he can have a doughnut.</summary>
    protected override IEnumerator<Wait> EnjoyPeace()
    {
        TurnToCamera();
        donut.Catch(DonutDelay);
        yield break;
    }

    protected override float PauseAfterRemarks(int remarks) => remarks == 0 ? MinPause : base.PauseAfterRemarks(remarks);

    protected override Vector3 FindDirection()
    {
        var position = Transform.Position;
        var fromMiddle = (position - runningAroundPivot.Position).With(y: 0);
        runningAroundPivot.Position = initPivotPos.Add(x: (position.X - initPivotPos.X) / 2);
        var toCircle = fromMiddle.Normalized() * runningCircleRadius - fromMiddle;
        return 2 * toCircle + (IsTooCloseToStation ? new(LocalPosition.X <= 0 ? 1 : -1, 0, 0) : Tangent(fromMiddle) * circleDirection);
    }

    void ScareDog()
    {
        if (policeDog.IsFree()) policeDog.RunAway(Transform);
    }

    /// <summary>A quarter turn to the right.</summary>
    static Vector3 Tangent(Vector3 fromMiddle) => new(fromMiddle.Z, 0, -fromMiddle.X);
}
