namespace Mobbi.TrainSetGo;

/// <summary>Base class for triggers that detect when the engine comes near and when it leaves again.</summary>
public abstract class TrainSensor : Component
{
    /// <summary>Detection radius, in units.</summary>
    public float radius = 5;

    bool triggerEntered;

    public bool IsInRange(Vector3 position) => Vector3.DistanceSquared(position, Transform.Position) < radius * radius;

    protected override void OnPhysicsStep()
    {
        // At exactly the radius, the state of the trigger does not change.
        float distance = Vector3.Distance(TrainController_TSG.Instance.Transform.Position, Transform.Position);
        bool isUnchanged = triggerEntered ? distance <= radius : distance >= radius;
        if (isUnchanged) return;
        triggerEntered = !triggerEntered;
        if (triggerEntered) HandleEnter();
        else HandleExit();
    }

    protected override void OnUpdate() => DebugLines.DrawSphere(Transform.Position, radius, new(1, 1, 0));

    protected abstract void HandleEnter();

    protected abstract void HandleExit();
}
