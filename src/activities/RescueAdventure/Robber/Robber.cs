namespace Mobbi.RescueAdventure;

/// <summary>
/// Robber who runs in circles when he is out of his cell, and teases the officer, who never catches him. Only the player can put him back
/// in jail.
/// </summary>
public sealed class Robber : YardRunner
{
    public ChasingOfficer chasingOfficer = null!;

    public PoliceDog policeDog = null!;

    /// <summary>Centre of the circles that the robber runs in. It follows him sideways at half his distance.</summary>
    public Transform runningAroundPivot = null!;

    /// <summary>Radius of the robber's running circle, in units.</summary>
    public float runningCircleRadius = 1.67f;

    public SoundClip[] provokeClips = [];

    Vector3 initPivotPos;

    /// <summary>Running direction of the robber, seen from above: 1 for clockwise, -1 for anticlockwise.</summary>
    float circleDirection = 1;

    internal override YardRunner OtherRunner => chasingOfficer;

    internal override float LaneZ => midPoint.Position.Z;

    protected override Vector3 HomePosition => initPivotPos with { Z = LaneZ };

    internal override float TurnSmoothTime => .1f;

    protected override float RunSpeed => 2 * walkMaxSpeed;

    protected override bool BelongsInJail => true;

    internal override bool CanTease => base.CanTease || chasingOfficer.IsInJail;

    /// <summary>Starts a chase: the robber runs in circles, the officer chases him, and the dog runs away.</summary>
    public void RunAround()
    {
        // The robber runs in the direction that leads away from the officer.
        var tangent = GetTangent(Transform.Position - runningAroundPivot.Position);
        circleDirection = Vector3.Dot(tangent, chasingOfficer.Transform.Position - Transform.Position) < 0 ? 1 : -1;
        JoinChase(delay: donut.IsPresent ? DonutThrowTime : 0);
        chasingOfficer.Chase();
        ScareDog();
    }

    /// <summary>Makes the robber fall down after a collision with the officer.</summary>
    public void HandleCaught()
    {
        behaviour?.Stop();
        Bump();
    }

    public override void HandleJailed()
    {
        base.HandleJailed();
        chasingOfficer.ReleaseFromJail();
        if (!chasingOfficer.IsHeld() && !chasingOfficer.IsOnPeg())
        {
            chasingOfficer.StartTeasing();
            chasingOfficer.donut.StartCatching(DonutDelay);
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

    /// <summary>
    /// Returns the robber's drag plane. It always lies along the front of the police station, even if he is dragged out of the cell.
    /// </summary>
    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(midPoint.Position);

    protected override void OnStarted()
    {
        base.OnStarted();
        initPivotPos = runningAroundPivot.Position;
    }

    protected override void StartNextChase() => RunAround();

    protected override void ResumeBehaviour()
    {
        // A robber whom the player has dragged out of his cell waits until he is put back.
        if (!IsInJail || this.IsOnPeg() || chasingOfficer.IsInJail) base.ResumeBehaviour();
    }

    internal override void ShowTease()
    {
        SetTriggerBriefly("Provoke", resetAfter: .3f);
        PlayOnce(GameRandom.Pick(provokeClips));
    }

    /// <summary>Makes the robber face the player and wait for a doughnut after teasing the jailed officer.</summary>
    internal override IEnumerator<Wait> RelaxAlone()
    {
        TurnToCamera();
        donut.StartCatching(DonutDelay);
        yield break;
    }

    internal override float GetPauseAfterTeases(int teaseCount) => teaseCount == 0 ? MinPause : base.GetPauseAfterTeases(teaseCount);

    protected override Vector3 FindDirection()
    {
        var position = Transform.Position;
        var fromCentre = (position - runningAroundPivot.Position).With(y: 0);
        MovePivotHalfwayTo(position);
        var toCircle = fromCentre.Normalized() * runningCircleRadius - fromCentre;
        var alongStation = new Vector3(Movement.LocalPosition.X <= 0 ? 1 : -1, 0, 0);
        var alongCircle = GetTangent(fromCentre) * circleDirection;
        return 2 * toCircle + (Movement.IsTooCloseToStation ? alongStation : alongCircle);
    }

    /// <summary>Moves the centre of the running circle sideways, halfway to a position.</summary>
    void MovePivotHalfwayTo(Vector3 position) =>
        runningAroundPivot.Position = initPivotPos.Add(x: (position.X - initPivotPos.X) / 2);

    void ScareDog()
    {
        if (policeDog.IsFree()) policeDog.RunAway(Transform);
    }

    /// <summary>Returns the clockwise tangent of a horizontal circle, seen from above.</summary>
    /// <param name="fromCentre">Offset from the centre of the circle.</param>
    static Vector3 GetTangent(Vector3 fromCentre) => new(fromCentre.Z, 0, -fromCentre.X);
}
