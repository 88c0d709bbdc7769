namespace Toybox.Toys.Motion;

/// <summary>Brings back what has been pushed to the edge of the picture, where no finger gets at it.</summary>
public static class RollingIn
{
    const float Speed = .9f;

    /// <summary>To be called in every frame in which a thing is loose. One that leaves faster than it would roll back is let go.</summary>
    /// <param name="edge">So far inside the picture its middle comes to rest.</param>
    public static void RollIn(this Body body, float edge)
    {
        var velocity = Camera.Of(body).RollIn(body.Transform.Position, body.Velocity, edge);
        if (velocity != body.Velocity) body.Velocity = velocity;
    }

    /// <summary>The same for what moves without a body.</summary>
    /// <returns>How fast it goes on.</returns>
    public static Vector3 RollIn(this Camera eye, Vector3 place, Vector3 velocity, float edge)
    {
        int side = MathF.Sign(eye.Inside(place, edge).X - place.X);
        return side != 0 && velocity.X * side is > -Speed and < Speed ? velocity with { X = side * Speed } : velocity;
    }
}
