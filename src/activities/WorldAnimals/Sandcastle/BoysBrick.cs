namespace Mobbi.WorldAnimals;

/// <summary>The boy's brick. Pushed out of the picture by those of the sandcastle, it rolls back in.</summary>
public sealed class BoysBrick : KiroBrick
{
    const float ScreenMargin = .5f;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (rgdbody is { IsDynamic: true } body) body.KeepReachable(ScreenMargin);
    }
}
