namespace Mobbi.RescueAdventure;

/// <summary>Police officer who chases the robber, but never catches him. While he is in jail, she eats a doughnut.</summary>
public sealed class ChasingOfficer : YardRunner
{
    /// <summary>How long the officer cuts across the robber's path after a tap, in seconds.</summary>
    const float CutOffTime = 1;

    /// <summary>Maximum interruption after which the officer continues the same chase, in seconds.</summary>
    const float ChaseMemoryTime = .5f;

    /// <summary>Maximum distance between the officer and the robber for a collision, in units.</summary>
    const float HitDistance = 1;

    /// <summary>Minimum distance between the officer and the robber, in units.</summary>
    const float MinDistance = .85f;

    /// <summary>Speed at which the officer moves aside when the robber runs into her, in units per second.</summary>
    const float EvasionSpeed = 5;

    /// <summary>How long the officer and the robber sit on the ground after a collision, in seconds.</summary>
    const float RecoverTime = 3;

    /// <summary>Delay before the officer starts a new chase, in seconds.</summary>
    const float ChaseDelay = .5f;

    public Robber robber = null!;

    /// <summary>Running speed of the officer, as a fraction of the robber's speed.</summary>
    public float speedMultiplier = .9f;

    /// <summary>
    /// Collider of the yard's ground. Enabled only during a chase, when tapping the ground counts as tapping the officer.
    /// </summary>
    public Collider chaseInteractionTapArea = null!;

    public SoundClip headBoingClip = null!;

    public SoundClip[] threatenClips = [];

    Vector3 initPos;
    double lastTimeChasing = double.NegativeInfinity;

    /// <summary>Game time when the officer stops cutting across the robber's path, in seconds.</summary>
    double cutOffEndTime;

    Coroutine? recovering;

    internal override YardRunner OtherRunner => robber;

    internal override float LaneZ => initPos.Z;

    protected override Vector3 HomePosition => initPos;

    internal override float TurnSmoothTime => .3f;

    protected override float RunSpeed => 2 * robber.walkMaxSpeed * speedMultiplier;

    internal override bool CanTease => base.CanTease || IsInJail;

    /// <summary>Makes the officer chase the robber. If she is already chasing him, she cuts across his path for a moment.</summary>
    public void Chase()
    {
        if (!this.IsFree()) return;
        recovering?.Stop();
        bool isSameChase = Time.Now - lastTimeChasing <= ChaseMemoryTime;
        cutOffEndTime = isSameChase ? Time.Now + CutOffTime : 0;
        JoinChase(delay: isSameChase ? 0 : ChaseDelay);
    }

    /// <summary>Makes the officer fall down after a collision with the robber. The chase resumes after a while.</summary>
    public override void Bump()
    {
        base.Bump();
        aSource?.PlayOneShot(headBoingClip, volume: .67f);
        After(ref recovering, RecoverTime, () =>
        {
            if (this.IsFree() && robber.IsFree()) robber.RunAround();
        });
    }

    public override void HandleJailed()
    {
        base.HandleJailed();
        robber.StartTeasing();
    }

    /// <summary>Releases the officer from jail, because the robber has taken her place.</summary>
    public void ReleaseFromJail() => IsInJail = false;

    protected override void OnStarted()
    {
        base.OnStarted();
        initPos = Transform.Position;
        chaseInteractionTapArea.IsEnabled = false;
    }

    protected override void StartNextChase() => robber.RunAround();

    /// <summary>Resumes the officer's behaviour after an interruption. She gets a doughnut while the robber is in jail.</summary>
    protected override void ResumeBehaviour()
    {
        if (!robber.IsInJail)
        {
            base.ResumeBehaviour();
            return;
        }
        if (this.IsHeld() || IsStandingInCell) return;
        if (this.IsOnPeg()) StartTeasing();
        donut.StartCatching(DonutDelay);
    }

    internal override void ShowTease()
    {
        SetTriggerBriefly("Threaten", resetAfter: .3f);
        PlayOnce(GameRandom.Pick(threatenClips));
    }

    /// <summary>Coroutine that makes the officer walk back to her home position and face the player.</summary>
    internal override IEnumerator<Wait> RelaxAlone()
    {
        if (!this.IsOnPeg()) yield return Wait.For(GoHome(walkMaxSpeed, .15f));
        TurnToCamera();
    }

    protected override Vector3 FindDirection()
    {
        var position = Transform.Position;
        var toRobber = (robber.Transform.Position - position).With(y: 0);
        if (Movement.IsTooCloseToStation || !Movement.IsOnScreen) return new(toRobber.X >= 0 ? 1 : -1, 0, LaneZ - position.Z);
        return Time.Now < cutOffEndTime ? GetCutOffDirection(toRobber) : toRobber;
    }

    protected override void HandleChaseStep()
    {
        lastTimeChasing = Time.Now;
        chaseInteractionTapArea.IsEnabled = true;
        if (!robber.IsFree()) StartTeasing();
        else if (!robber.IsInChase) robber.RunAround();
        else if (HasRunIntoRobber()) CollideWithRobber();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (AreBothFree) KeepDistanceFromRobber();
    }

    /// <summary>
    /// Moves the officer sideways if the robber turns towards her during the chase, or hops out of the cell where she stands.
    /// </summary>
    void KeepDistanceFromRobber()
    {
        var fromRobber = Transform.Position - robber.Transform.Position;
        if (fromRobber.With(y: 0).Length() >= MinDistance) return;
        float direction = fromRobber.X >= 0 ? 1 : -1;
        Transform.Position = Transform.Position.Add(x: direction * EvasionSpeed * Time.Delta);
    }

    void CollideWithRobber()
    {
        behaviour?.Stop();
        Bump();
        robber.HandleCaught();
    }

    protected override void HandleChaseEnded() => chaseInteractionTapArea.IsEnabled = false;

    /// <summary>
    /// Returns the direction for cutting off the robber: perpendicular to the line of sight, towards the side that he is running to.
    /// </summary>
    /// <param name="toRobber">Vector from the officer to the robber.</param>
    Vector3 GetCutOffDirection(Vector3 toRobber)
    {
        var robberVelocity = robber.RunVelocity;
        bool runsToRight = toRobber.Z * robberVelocity.X - toRobber.X * robberVelocity.Z >= 0;
        return runsToRight ? new(toRobber.Z, 0, -toRobber.X) : new(-toRobber.Z, 0, toRobber.X);
    }

    /// <summary>Whether the officer has run into the robber: both are on-screen, close together, and run in opposite directions.</summary>
    bool HasRunIntoRobber()
    {
        bool isClose = Vector3.Distance(Transform.Position, robber.Transform.Position) < HitDistance;
        bool areFacing = Vector3.Dot(RunVelocity, robber.RunVelocity) < 0;
        return isClose && areFacing && IsVisible && robber.IsVisible;
    }
}
