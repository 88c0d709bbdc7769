namespace Mobbi.ConstructionSite;

/// <summary>A worker who finds his own way over the site, and whom a finger carries in front of it all.</summary>
public abstract class SiteWorker : Human
{
    /// <summary>The depth at which he is carried.</summary>
    public float zPos;

    /// <summary>How he stands, whatever his walker would like.</summary>
    protected Quaternion? overrideRotation;

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, zPos));

    public void SetNavAgentPriority(int priority) => RequiredWalker.Priority = priority;

    /// <summary>Sends him to a place that may change from frame to frame.</summary>
    protected void WalkToward(Vector3 destination, float speed)
    {
        bool isNew = !RequiredWalker.IsEnabled || Vector3.DistanceSquared(RequiredWalker.Destination, destination) > .01f;
        RequiredWalker.IsEnabled = true;
        RequiredWalker.IsStopped = false;
        RequiredWalker.Speed = speed;
        if (isNew || RequiredWalker.HasArrived && !IsNear(destination, .15f)) RequiredWalker.Destination = destination;
    }

    /// <summary>Walks until he is so near to a place, or as near as he can get. Others may be standing on the very spot.</summary>
    protected IEnumerator<Wait> WalkTo(Vector3 position, float speed, float within)
    {
        // In a crowd a walker can dither for ever.
        float patience = 5 + 3 * Vector3.Distance(position, Transform.Position) / speed;
        for (float time = 0; time < patience && !IsNear(position, within); time += Time.Delta)
        {
            WalkToward(position, speed);
            yield return Wait.Frame;
            if (RequiredWalker.HasArrived) break;
        }
        Halt();
    }

    protected bool IsNear(Vector3 position, float reach) => (position - Transform.Position).With(y: 0).LengthSquared() < reach * reach;

    protected void Halt()
    {
        RequiredWalker.Reset();
        CurrentWalkSpeed = 0;
    }

    /// <summary>Hands him over to a hop or a seat: others no longer walk around him.</summary>
    protected void LeaveGround()
    {
        Halt();
        RequiredWalker.IsEnabled = false;
    }

    protected void Say(string sound) => Sound.Play(sound, Transform);

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        overrideRotation = null;
    }

    protected override void SetInAirAnimationState()
    {
        base.SetInAirAnimationState();
        RequiredWalker.IsEnabled = !isInAir && SnapPeg is null;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (RequiredWalker.IsActiveAndEnabled && !isDragged) CurrentWalkSpeed = RequiredWalker.Velocity.Length();
        if (currentWalkSpeed > BriskWalkSpeed) ResetNeckRotations();
        if (overrideRotation is { } rotation) Transform.Rotation = Transform.Rotation.MoveToward(rotation, 540 * Time.Delta);
    }
}
