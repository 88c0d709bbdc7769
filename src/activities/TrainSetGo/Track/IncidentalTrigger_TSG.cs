namespace Mobbi.TrainSetGo;

/// <summary>Notices when the engine comes near, and when it has gone.</summary>
public class IncidentalTrigger_TSG : Component
{
    /// <summary>Units around its own place.</summary>
    public float radius = 5;

    bool triggerEntered;

    public event Action? OnTrainEnter, OnTrainExit;

    public bool Reaches(Vector3 place) => Vector3.DistanceSquared(place, Transform.Position) < radius * radius;

    protected override void OnPhysicsStep()
    {
        // Exactly on its radius nothing changes.
        float distance = Vector3.Distance(TrainController_TSG.Instance.Transform.Position, Transform.Position);
        if (triggerEntered ? distance <= radius : distance >= radius) return;
        triggerEntered = !triggerEntered;
        if (triggerEntered) HandleEnter();
        else HandleExit();
    }

    protected virtual void HandleEnter() => OnTrainEnter?.Invoke();

    protected virtual void HandleExit() => OnTrainExit?.Invoke();
}
