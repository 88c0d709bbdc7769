namespace Mobbi.RescueAdventure;

/// <summary>An officer who likes doughnuts, and runs after the robber as long as somebody else catches him.</summary>
public sealed class ChasingOfficer : YardRunner
{
    /// <summary>Seconds for which she cuts off his way after a tap, and within which a new chase is still the old one.⧉2</summary>
    const float CutOffTime = 1;
    const float ChaseMemoryTime = .5f;

    /// <summary>How near she has to be to run into him, and the seconds that both need then.⧉2</summary>
    const float HitDistance = 1;
    const float RecoverTime = 3;

    public Robber robber = null!;

    /// <summary>Of his speed.</summary>
    public float speedMultiplier = .9f;

    /// <summary>The ground around a chase: a tap there counts as one on her.</summary>
    public Collider chaseInteractionTapArea = null!;

    public SoundClip headBoingClip = null!;

    public SoundClip[] threatenClips = [];

    Vector3 initPos;
    double lastTimeChasing = double.NegativeInfinity;
    double cutOffUntil;
    Coroutine? recovering;

    protected override YardRunner Other => robber;

    protected override float Line => initPos.Z;

    protected override Vector3 Home => initPos;

    protected override float TurnTime => .3f;

    protected override float RunSpeed => 2 * robber.walkMaxSpeed * speedMultiplier;

    protected override bool MayTease => base.MayTease || IsInJail;

    /// <summary>The robber runs.</summary>
    public void Chase()
    {
        if (!this.IsFree()) return;
        recovering?.Stop();
        bool goesOn = Time.Now - lastTimeChasing <= ChaseMemoryTime;
        cutOffUntil = goesOn ? Time.Now + CutOffTime : 0;
        StartRunning(goesOn ? 0 : .5f);
    }

    /// <summary>She has run into him. Both sit down, and after a while it all begins again.</summary>
    public override void Bump()
    {
        base.Bump();
        aSource?.PlayOneShot(headBoingClip, .67f);
        After(ref recovering, RecoverTime, () =>
        {
            if (this.IsFree() && robber.IsFree()) robber.RunAround();
        });
    }

    public override void Jailed()
    {
        base.Jailed();
        robber.Tease();
    }

    /// <summary>The robber has the cell now. If she was carried out of it, she need not go back.</summary>
    public void SkipJail() => IsInJail = false;

    protected override void OnStarted()
    {
        base.OnStarted();
        initPos = Transform.Position;
        chaseInteractionTapArea.IsEnabled = false;
    }

    protected override void StartChase() => robber.RunAround();

    /// <summary>With the robber behind bars there is time for a doughnut.</summary>
    protected override void Resume()
    {
        if (!robber.IsInJail)
        {
            base.Resume();
            return;
        }
        if (this.IsHeld() || SnapPeg is JailSnapPeg) return;
        if (this.IsOnPeg()) Tease();
        donut.Catch(DonutDelay);
    }

    protected override void ShowTease()
    {
        Trigger("Threaten", .3f);
        PlayOnce(Chance.Pick(threatenClips));
    }

    /// <summary>Back to her post, where everybody can see what she gets.</summary>
    protected override IEnumerator<Wait> EnjoyPeace()
    {
        if (!this.IsOnPeg()) yield return Wait.For(GoHome(walkMaxSpeed, .15f));
        TurnToCamera();
    }

    protected override Vector3 FindDirection()
    {
        var position = Transform.Position;
        var toRobber = (robber.Transform.Position - position).With(y: 0);
        if (IsTooCloseToStation || !IsOnScreen) return new(toRobber.X >= 0 ? 1 : -1, 0, Line - position.Z);
        if (Time.Now >= cutOffUntil) return toRobber;
        // Across, the way that he runs.
        var his = robber.RunVelocity;
        return toRobber.Z * his.X - toRobber.X * his.Z >= 0 ? new(toRobber.Z, 0, -toRobber.X) : new(-toRobber.Z, 0, toRobber.X);
    }

    protected override void HandleStep()
    {
        lastTimeChasing = Time.Now;
        chaseInteractionTapArea.IsEnabled = true;
        if (!robber.IsFree()) Tease();
        else if (!robber.IsInChase) robber.RunAround();
        else if (Vector3.Distance(Transform.Position, robber.Transform.Position) < HitDistance
            && Vector3.Dot(RunVelocity, robber.RunVelocity) < 0
            && IsVisible && robber.IsVisible)
        {
            behaviour?.Stop();
            Bump();
            robber.Caught();
        }
    }

    protected override void HandleRunOver() => chaseInteractionTapArea.IsEnabled = false;
}
