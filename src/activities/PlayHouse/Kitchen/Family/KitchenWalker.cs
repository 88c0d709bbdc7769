namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for characters who walk through the crowded kitchen. Others make way for them, and they stop beside a character who stands at
/// their destination.
/// </summary>
abstract class KitchenWalker : Human
{
    /// <summary>Distance from the destination within which a character whose way is blocked may stop early, in units.</summary>
    const float CrowdedDistance = 1.5f;

    /// <summary>
    /// Speed at which the stopping distance of a character near its destination grows, in units per second. The character therefore stops
    /// beside another one who stands there.
    /// </summary>
    const float StoppingDistanceGrowth = .25f;

    public KitchenController room = null!;

    /// <summary>Z coordinate at which the player drags the character.</summary>
    public float zPos;

    public override bool CanBeDragged => room.TransitionSettled;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    /// <summary>Sets the avoidance priority of the character, who makes way for characters with lower values.</summary>
    public void SetNavAgentPriority(int priority) => RequiredWalker.Priority = priority;

    /// <summary>Makes the character come two steps towards the player and turn to the camera.</summary>
    public void StepBack() => StartTask(StepBackCoroutine);

    IEnumerator<Wait> StepBackCoroutine(CharacterTask task)
    {
        yield return GoTo(task, Transform.Position.Add(z: -2));
        TurnToCamera();
    }

    /// <summary>Makes the character turn to the player with an item in its hands, and come closer.</summary>
    public void StepBackWithItem() => StartTask(StepBackWithItemCoroutine);

    IEnumerator<Wait> StepBackWithItemCoroutine(CharacterTask task)
    {
        var rotationToCamera = Angle.LookRotation((Camera.GetCameraOf(this).Transform.Position - Transform.Position) with { Y = 0 });
        yield return Wait.For(TurnOnSpot(rotationToCamera, degreesPerSecond: 270, Easing.Quadratic.In));
        yield return GoTo(task, Transform.Position.Add(z: -1));
        TurnToCamera();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData) => SetNavAgentPriority(0);

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        RequiredWalker.IsEnabled = !isInAir && Seat is null;
        bool isNear = Motions.IsMoving && Vector3.Distance(Transform.Position, RequiredWalker.Destination) < CrowdedDistance;
        RequiredWalker.StoppingDistance = isNear ? RequiredWalker.StoppingDistance + StoppingDistanceGrowth * Time.Delta : 0;
    }

    /// <summary>Makes the character walk to a position. The other characters make way.</summary>
    protected Wait GoTo(CharacterTask task, Vector3 position)
    {
        room.MakeCharTopNavPriority(this);
        return task.GoTo(position);
    }

    /// <summary>Coroutine in which the character turns on the spot while the walking animation plays.</summary>
    protected IEnumerator<Wait> TurnOnSpot(Quaternion targetRotation, float degreesPerSecond, Func<float, float> ease)
    {
        var startRotation = Transform.Rotation;
        float duration = Angle.Between(startRotation, targetRotation) / degreesPerSecond;
        try
        {
            CurrentWalkSpeed = walkMaxSpeed;
            yield return Over(duration, progress => Transform.Rotation = Blend.Lerp(startRotation, targetRotation, ease(progress)));
        }
        finally
        {
            CurrentWalkSpeed = 0;
        }
    }
}
