namespace Mobbi.RacingCars;

/// <summary>Grandstand whose spectators cheer when the player's car approaches, and all jump when the grandstand is tapped.</summary>
public sealed class Bleachers_GPRX : AbstractTappable
{
    /// <summary>Distance of the car at which the spectators start to cheer, in units.</summary>
    const float TriggerRadius = 35;

    const float StartHopHeight = .1f;
    const float HopHeight = .3f;

    public CrowdBrickHead_GPRX[] crowdBrickHeads = [];

    /// <summary>Whether the grandstand is at the start of the race, where the spectators cheer from the beginning.</summary>
    public bool isOnStartingLine;

    Transform carTransform = null!;
    bool bobbingTriggered;

    protected override void OnStarted()
    {
        carTransform = SceneController_GPRX.Instance.car.Transform;
        if (isOnStartingLine) Cheer(StartHopHeight);
    }

    protected override void OnPhysicsStep()
    {
        if (!bobbingTriggered && Vector3.Distance(carTransform.Position, Transform.Position) < TriggerRadius) Cheer(HopHeight);
    }

    protected override void HandleTap()
    {
        foreach (var head in crowdBrickHeads)
        {
            if (head.IsTouchable) head.Jump();
        }
    }

    void Cheer(float height)
    {
        bobbingTriggered = true;
        foreach (var head in crowdBrickHeads) head.HopLoop(height);
    }
}
