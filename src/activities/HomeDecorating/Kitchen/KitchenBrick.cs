namespace Mobbi.HomeDecorating;

/// <summary>A brick that lies before mixer and basin, and not in them, when it is let go beside the board.</summary>
public sealed class KitchenBrick : KiroBrick
{
    /// <summary>Units a second.</summary>
    const float ForwardSpeed = 6;

    /// <summary>Further from the board than this it has set out, and goes on.</summary>
    const float BoardDistance = .01f;

    /// <summary>How far from the viewer nothing else stands on the counter.</summary>
    public float frontDepth;

    bool wasLetGo;

    // One that a menu drops onto the board finds its own way.
    protected override void BlockUnCliked() => wasLetGo = true;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        var position = Transform.Position;
        if (!wasLetGo || rgdbody is not { IsDynamic: true } body || position.Z <= frontDepth || Camera.Main is not { } camera) return;
        if (position.Z > -BoardDistance && Building.AnchoredKiroBricks.Exists(IsBelow)) return;
        var speed = body.Velocity;
        float depth = MathF.Max(frontDepth, position.Z - ForwardSpeed * Time.PhysicsStep);
        float eyeDepth = camera.Transform.Position.Z;
        // As far to the side in the picture as it was let go: at the edge it would else leave it.
        Transform.Position = position with { X = position.X * (depth - eyeDepth) / (position.Z - eyeDepth), Z = depth };
        // Physics takes a brick that is moved for one that rests.
        body.Velocity = speed;
    }

    bool IsBelow(KiroBrick other)
    {
        float across = Transform.Position.X;
        return other.OutlineWorld.Any(corner => corner.X <= across) && other.OutlineWorld.Any(corner => corner.X >= across);
    }
}
