namespace Mobbi;

/// <summary>
/// Somebody who walks around obstacles to places and stations, takes things into the hands, and makes a face when asked to: shopkeepers,
/// patients, visitors.
/// </summary>
public partial class ComplexCharacter : Human, ICanHoldItem
{
    /// <summary>How far away from the viewer fingers carry it, wherever it stands.</summary>
    public float dragZPos;

    /// <summary>Held for as long as the flag is set, whatever else turns it.</summary>
    protected bool overrideTransformRotation;

    /// <inheritdoc cref="overrideTransformRotation"/>
    protected Quaternion overrideRotation = Quaternion.Identity;

    /// <summary>Each walk is a run of its own, and a drag ends them all.</summary>
    protected readonly RunToken aiCoroutineID = new();

    protected bool destinationReached;

    /// <summary>Where it is going, if that is a station.</summary>
    protected Station? destinationStation;

    readonly RunToken walks = new();

    public void SetNavAgentPriority(int priority) => navMeshAgent?.Priority = priority;

    public void ShiftNavAgentPriority(int amount) => navMeshAgent?.Priority += amount;

    /// <param name="expression">One of <see cref="HumanExpression"/>. A newer one takes over.</param>
    public void SetExpression(float duration, Vector3 expression) => ExpressionChange(expression, duration, smile: 0);

    /// <param name="callback">Called when it is there, but not if it was picked up or sent elsewhere.</param>
    public void GoToPosition(Vector3 destination, Action? callback = null)
    {
        if (!isInAir && !isDragged) Run(WalkToPosition(destination, callback));
    }

    /// <summary>Walks to where its floor mark is, turns as that is turned, and then tells the station.</summary>
    public virtual void GoToStation(Station station)
    {
        if (!isInAir && !isDragged) Run(WalkToStation(station));
    }

    /// <summary>It has arrived, but may still have to turn.</summary>
    public virtual void HandleDestinationReached() { }

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, dragZPos));

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        aiCoroutineID.Cancel();
        destinationStation = null;
        overrideTransformRotation = false;
    }

    protected override void SetInAirAnimationState()
    {
        base.SetInAirAnimationState();
        UpdateAgent();
    }

    /// <summary>Whoever is carried gives way to nobody.</summary>
    protected override void SetDraggedAnimationState()
    {
        base.SetDraggedAnimationState();
        if (isDragged && navMeshAgent is { } agent) (agent.Velocity, agent.IsStopped, agent.Priority) = (default, true, 0);
        UpdateAgent();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (navMeshAgent is { IsRunning: true } agent)
        {
            CurrentWalkSpeed = agent.Velocity.Length();
            if (currentWalkSpeed > BriskWalk) ResetNeckRotations();
        }
        if (!overrideTransformRotation) return;
        Transform.Rotation = overrideRotation;
        ResetNeckRotations();
    }

    // It walks by itself only on its own feet.
    void UpdateAgent() => navMeshAgent?.IsEnabled = !isInAir && !isDragged && Seat is null;

    IEnumerator<Wait> WalkToPosition(Vector3 destination, Action? callback)
    {
        var run = aiCoroutineID.Next();
        var walk = SetOut(run, destination, null);
        foreach (var step in Arrive(run, walk)) yield return step;
        if (run.IsNewest) callback?.Invoke();
    }

    IEnumerator<Wait> WalkToStation(Station station)
    {
        var run = aiCoroutineID.Next();
        var walk = SetOut(run, station.StandingPlace.Position, station);
        foreach (var step in Arrive(run, walk)) yield return step;
        if (!run.IsNewest) yield break;
        Quaternion from = Transform.Rotation, to = station.FloorMark.OrNone()?.Rotation ?? from;
        // A second for half a turn; the feet go on meanwhile.
        float duration = Angle.Between(from, to) / 180;
        for (float time = 0; time < duration;)
        {
            time += Time.Delta;
            Transform.Rotation = Blend.Between(from, to, time / duration);
            CurrentWalkSpeed = walkMaxSpeed;
            yield return Wait.Frame;
            if (!run.IsNewest)
            {
                GiveUp(walk);
                yield break;
            }
        }
        CurrentWalkSpeed = 0;
        destinationStation = null;
        if (station.IsAlive()) station.CharacterReachedFloorMark(this);
    }

    /// <summary>Walks until it is there, or until something else is asked of it: then its run is no longer the newest.</summary>
    IEnumerable<Wait> Arrive(RunToken.RunOf run, RunToken.RunOf walk)
    {
        while (run.IsNewest && !destinationReached)
        {
            yield return Wait.Frame;
            if (run.IsNewest) KeepWalking();
        }
        if (run.IsNewest) StandStill();
        else GiveUp(walk);
    }

    RunToken.RunOf SetOut(RunToken.RunOf run, Vector3 destination, Station? station)
    {
        DetachFromBaseSnapPeg(SnapPeg, false);
        (destinationStation, destinationReached) = (station, false);
        if (navMeshAgent is { } agent) (agent.IsEnabled, agent.IsStopped, agent.Destination) = (true, false, destination);
        Run(WatchForArrival(run));
        return walks.Next();
    }

    // It does something else. Unless that is another walk, nobody else would stop it.
    void GiveUp(RunToken.RunOf walk)
    {
        if (!walk.IsNewest) return;
        StandStill();
        destinationStation = null;
    }

    IEnumerator<Wait> WatchForArrival(RunToken.RunOf run)
    {
        while (navMeshAgent is not { HasArrived: true })
        {
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        destinationReached = true;
        HandleDestinationReached();
    }

    // Somebody else may have stopped it.
    void KeepWalking()
    {
        if (navMeshAgent is { IsStopped: true } agent) agent.IsStopped = false;
    }

    void StandStill()
    {
        if (navMeshAgent is { } agent) (agent.Velocity, agent.IsStopped) = (default, true);
    }
}
