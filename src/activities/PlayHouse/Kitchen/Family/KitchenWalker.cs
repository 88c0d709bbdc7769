namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for characters who walk through the crowded kitchen. Others make way for them, and they stop short of their destination if
/// somebody is standing there.
/// </summary>
abstract class KitchenWalker : Human
{
    /// <summary>Distance from the destination within which a character may stop early if the way is blocked, in units.</summary>
    const float CrowdedDistance = 1.5f;

    /// <summary>
    /// Rate at which the stopping distance grows when a character is near the destination, in units per second. It lets the character stop
    /// next to somebody who is standing there.
    /// </summary>
    const float StoppingDistanceGrowth = .25f;

    public KitchenController room = null!;

    /// <summary>Z coordinate of the plane in which the player drags the character.</summary>
    public float zPos;

    public override bool CanBeDragged => room.TransitionSettled;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, zPos));

    /// <summary>Sets the character's avoidance priority. Characters make way for others with lower values.</summary>
    public void SetNavAgentPriority(int priority) => RequiredWalker.Priority = priority;

    /// <summary>Makes the character step back from the furniture, towards the player, and face the camera.</summary>
    public void StepBack() => StartTask(StepBackCoroutine);

    IEnumerator<Wait> StepBackCoroutine(CharacterTask task)
    {
        yield return GoTo(task, Transform.Position.Add(z: -2));
        TurnToCamera();
    }

    /// <summary>Makes a character holding an item turn to the player and come one step closer.</summary>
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

    /// <summary>Makes the character walk to a position while the others make way.</summary>
    protected Wait GoTo(CharacterTask task, Vector3 position)
    {
        room.MakeCharTopNavPriority(this);
        return task.GoTo(position);
    }

    /// <summary>Coroutine in which the character turns on the spot with the walking animation.</summary>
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
