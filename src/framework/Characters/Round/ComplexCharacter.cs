namespace Mobbi;

/// <summary>
/// Person who walks to positions and stations around obstacles, holds items and shows facial expressions, for example a shopkeeper, patient
/// or visitor.
/// </summary>
public class ComplexCharacter : ItemHolder
{
    /// <summary>Avoidance priority of a dragged character. All others give way to it.</summary>
    const int HighestPriority = 0;

    /// <summary>Z coordinate of the plane in which the character is dragged, in world space.</summary>
    public float dragZPos;

    /// <summary>Whether the character's rotation is locked to <see cref="overrideRotation"/>.</summary>
    protected bool overrideTransformRotation;

    /// <summary>Locked rotation of the character. Only applies while <see cref="overrideTransformRotation"/> is true.</summary>
    protected Quaternion overrideRotation = Quaternion.Identity;

    /// <summary>
    /// Generation counter for the character's tasks, such as walks. Starting a new task or drag cancels the current task.
    /// </summary>
    protected readonly GenerationCounter taskGeneration = new();

    protected bool destinationReached;

    /// <summary>Station that the character is walking to, or null.</summary>
    protected Station? destinationStation;

    // Only counts walks. Used to detect whether a cancelled walk has been replaced by another one.
    readonly GenerationCounter walkGeneration = new();

    /// <summary>Makes the character walk to a position.</summary>
    /// <param name="callback">Called on arrival. Not called if the character is picked up or sent elsewhere first.</param>
    public void GoToPosition(Vector3 destination, Action? callback = null)
    {
        if (!isInAir && !isDragged) RunCoroutine(Walk(destination, station: null, callback));
    }

    /// <summary>Makes the character walk to a station, turn to match the rotation of its floor mark, and notify the station.</summary>
    public virtual void GoToStation(Station station)
    {
        if (!isInAir && !isDragged) RunCoroutine(Walk(station.StandingPlace.Position, station, callback: null));
    }

    /// <summary>
    /// Coroutine that makes the character walk to a destination. Ends early if the character is dragged or sent elsewhere.
    /// </summary>
    /// <param name="station">Station at the destination, or null. The character adopts the rotation of its floor mark, and notifies the
    /// station.</param>
    IEnumerator<Wait> Walk(Vector3 destination, Station? station, Action? callback)
    {
        var thisTask = taskGeneration.StartNew();
        DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);
        foreach (var wait in WalkAndTurn(destination, station, thisTask)) yield return wait;
        if (!thisTask.IsCurrent) yield break;
        if (station.IsAlive()) station.CharacterReachedFloorMark(this);
        callback?.Invoke();
    }

    // Moves the character to a destination. If the walk is interrupted, the character stops where it is.
    IEnumerable<Wait> WalkAndTurn(Vector3 destination, Station? station, GenerationCounter.Generation task)
    {
        var thisWalk = walkGeneration.StartNew();
        try
        {
            StartWalking(destination, station);
            foreach (var wait in WalkUntilArrival(task)) yield return wait;
            if (!task.IsCurrent) yield break;
            StandStill();
            if (station is not null) yield return Wait.For(TurnToFloorMark(station, task));
        }
        finally
        {
            bool isWalkingElsewhere = !thisWalk.IsCurrent;
            if (!isWalkingElsewhere) EndWalk();
        }
    }

    void StartWalking(Vector3 destination, Station? station)
    {
        destinationStation = station;
        destinationReached = false;
        navMeshAgent?.IsEnabled = true;
        navMeshAgent?.Destination = destination;
    }

    IEnumerable<Wait> WalkUntilArrival(GenerationCounter.Generation task)
    {
        while (task.IsCurrent && !destinationReached)
        {
            // Other code may have stopped the navigation agent.
            navMeshAgent?.IsStopped = false;
            if (navMeshAgent is { HasArrived: true }) Arrive();
            else yield return Wait.NextFrame;
        }
    }

    void Arrive()
    {
        destinationReached = true;
        HandleDestinationReached();
    }

    /// <summary>
    /// Called when the character has arrived at its destination, before it turns to its final rotation. Does nothing by default.
    /// </summary>
    public virtual void HandleDestinationReached() { }

    // Coroutine that rotates the character to match the floor mark of a station, with the walk animation.
    IEnumerator<Wait> TurnToFloorMark(Station station, GenerationCounter.Generation task)
    {
        const float DegreesPerSecond = 180;
        Quaternion from = Transform.Rotation;
        Quaternion to = station.FloorMark.AliveOrNull()?.Rotation ?? from;
        yield return Over(Angle.Between(from, to) / DegreesPerSecond, progress =>
        {
            Transform.Rotation = Blend.Lerp(from, to, progress);
            // The walker stands still, so OnLateUpdate resets the speed after each frame of the animation.
            CurrentWalkSpeed = walkMaxSpeed;
        }, onComplete: () => CurrentWalkSpeed = 0, asLongAs: () => task.IsCurrent);
    }

    void EndWalk()
    {
        StandStill();
        destinationStation = null;
    }

    void StandStill()
    {
        navMeshAgent?.Velocity = default;
        navMeshAgent?.IsStopped = true;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (navMeshAgent is { IsActiveAndEnabled: true } walker) SetWalkSpeed(walker.Velocity.Length());
        if (overrideTransformRotation) ApplyOverrideRotation();
    }

    void ApplyOverrideRotation()
    {
        Transform.Rotation = overrideRotation;
        ResetNeckRotations();
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragZPos));

    /// <summary>Updates the animation when a drag begins or ends. A dragged character stops walking and no longer avoids others.</summary>
    protected override void SetDraggedAnimationState()
    {
        base.SetDraggedAnimationState();
        if (isDragged)
        {
            StandStill();
            SetNavAgentPriority(HighestPriority);
        }
        UpdateWalker();
    }

    protected override void SetInAirAnimationState()
    {
        base.SetInAirAnimationState();
        // The walker is disabled during the drag, so that the character does not avoid other figures.
        UpdateWalker();
    }

    // Enables the character's walker while the character stands on the floor, and disables it otherwise.
    void UpdateWalker() => navMeshAgent?.IsEnabled = !isInAir && !isDragged && Seat is null;

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        taskGeneration.Cancel();
        destinationStation = null;
        overrideTransformRotation = false;
    }

    /// <summary>Shows a facial expression for a limited time. Replaces the current one.</summary>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    /// <param name="duration">Duration in seconds.</param>
    public void SetExpression(float duration, Vector3 expression) => ExpressionChange(expression, duration, smileSeconds: 0);

    public void SetNavAgentPriority(int priority) => navMeshAgent?.Priority = priority;

    public void ShiftNavAgentPriority(int amount) => navMeshAgent?.Priority += amount;
}
