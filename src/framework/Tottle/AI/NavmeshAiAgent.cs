namespace Mobbi.Tottle.AI;

/// <summary>Leads a figure around whatever stands on the walkable ground of its scene.</summary>
public class NavmeshAiAgent : AiAgent
{
    // How far it strolls at most, and for how many seconds at most it makes for the same place.
    const float StrollRadius = 5;
    const float MaxFocusTime = 3;

    /// <summary>What walks; the one beside it, if the scene names no other.</summary>
    public Walker agent = null!;

    MobbiTottle tottle = null!;

    // Seconds that it has made for the same place, which only count while it strolls, and after how many it chooses another.
    float elapsedWanderFocusTime;
    float wanderFocusTimer = .8f;
    Vector3 wanderTarget;
    bool isStrolling;

    public override void Setup()
    {
        agent.IsEnabled = true;
        agent.IsStopped = false;
    }

    public override void Teardown()
    {
        if (!agent.IsEnabled) return;
        agent.Velocity = Vector3.Zero;
        agent.IsStopped = true;
        agent.IsEnabled = false;
    }

    public override void UpdateBehavior()
    {
        base.UpdateBehavior();
        position = Transform.Position with { Y = tottle.groundLevel };
        Transform.Position = position;
    }

    public override void Seek(Vector3 seekPosition) => WalkTo(seekPosition, brakes: false);

    public override void Arrive(Vector3 arrivePosition) => WalkTo(arrivePosition, brakes: true);

    public override void Flee(Vector3 fleePosition)
    {
        if ((fleePosition - position).With(y: 0).Length() > FleeDistance) Wander();
        else Seek(2 * Transform.Position - fleePosition);
    }

    /// <summary>Makes for any place nearby, until something else seems better.</summary>
    public override void Wander()
    {
        elapsedWanderFocusTime += Time.Delta;
        bool isOnItsWay = !agent.IsStopped && (agent.HasPath || agent.IsPathPending)
            && Vector3.Distance(tottle.Transform.Position, wanderTarget) >= .1f;
        if (isOnItsWay && elapsedWanderFocusTime < wanderFocusTimer) return;
        var somewhere = Transform.Position + Chance.InSphere() * StrollRadius;
        wanderTarget = WalkArea.Of(Object.Scene) is { } ground ? ground.Nearest(somewhere, StrollRadius) ?? Transform.Position : somewhere;
        SeekInternal(wanderTarget);
        isStrolling = true;
        elapsedWanderFocusTime = 0;
        wanderFocusTimer = Chance.Range(0, MaxFocusTime);
    }

    public override void Flock(IReadOnlyList<AiAgent> flockingAgents)
    {
        var places = Vector3.Zero;
        int count = 0;
        for (int i = 0; i < flockingAgents.Count; i++)
        {
            if (flockingAgents[i].OrNull() is not SteeredAiAgent member || !IsInSight(member)) continue;
            if (IsTooClose(member)) Flee(member.Position);
            places += member.Position;
            count++;
        }
        if (count == 0) Wander();
        else Seek(places / count);
    }

    protected override void OnCreated()
    {
        tottle = this.Require<MobbiTottle>();
        agent ??= Object.GetOrAdd<Walker>();
    }

    protected override void OnLateUpdate()
    {
        agent.IsEnabled = ShouldEnableAgent();
        if (!agent.IsActiveAndEnabled) return;
        if (tottle.IsIdle) tottle.animator.WalkingSpeed = agent.Velocity.Length();
        // An idle figure may finish its stroll. One that does something else would slide over the ground.
        else if (isStrolling && Behavior == SteeringBehavior.None) agent.Reset();
    }

    /// <summary>Whoever is carried or sits does not walk.</summary>
    protected virtual bool ShouldEnableAgent() => !tottle.IsInAir && !tottle.IsAttached;

    void WalkTo(Vector3 position, bool brakes)
    {
        isStrolling = false;
        agent.IsEnabled = true;
        agent.SlowsDown = brakes;
        SeekInternal(position);
    }

    void SeekInternal(Vector3 position)
    {
        agent.IsStopped = false;
        agent.Speed = MaxSpeed;
        agent.Destination = position;
    }
}
