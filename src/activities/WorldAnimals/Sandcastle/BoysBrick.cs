namespace Mobbi.WorldAnimals;

/// <summary>Brick of the boy. It returns to the view when bricks of the sandcastle have pushed it out.</summary>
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
