namespace Mobbi.WorldAnimals;

/// <summary>Brick of the boy's building on the beach. It comes back if bricks of the sandcastle push it out of view.</summary>
public sealed class BoysBrick : KiroBrick
{
    /// <summary>Minimum distance of the brick's centre from the edges of the view, in units.</summary>
    const float ScreenMargin = .5f;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (rgdbody is { IsDynamic: true } body) body.KeepReachable(ScreenMargin);
    }
}
