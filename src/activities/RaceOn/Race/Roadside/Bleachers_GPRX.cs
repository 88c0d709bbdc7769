namespace Mobbi.RacingCars;

/// <summary>A stand that begins to cheer when the car comes near. At a tap all jump up.</summary>
public sealed class Bleachers_GPRX : AbstractTappable
{
    const float TriggerRadius = 35;
    const float CalmHop = .1f;
    const float WildHop = .3f;

    public CrowdBrickHead_GPRX[] crowdBrickHeads = [];

    /// <summary>They have been waiting for the start.</summary>
    public bool isOnStartingLine;

    Transform carTransform = null!;
    bool bobbingTriggered;

    protected override void OnStarted()
    {
        carTransform = SceneController_GPRX.Instance.car.Transform;
        if (isOnStartingLine) Cheer(CalmHop);
    }

    protected override void OnPhysicsStep()
    {
        if (!bobbingTriggered && Vector3.Distance(carTransform.Position, Transform.Position) < TriggerRadius) Cheer(WildHop);
    }

    protected override void HandleTap()
    {
        foreach (var head in crowdBrickHeads)
            if (head.IsTouchable) head.Jump();
    }

    void Cheer(float height)
    {
        bobbingTriggered = true;
        foreach (var head in crowdBrickHeads) head.HopLoop(height);
    }
}
