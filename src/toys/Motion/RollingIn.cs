namespace Toybox.Toys.Motion;

/// <summary>Brings back what has been pushed to the edge of the picture, where no finger gets at it.</summary>
public static class RollingIn
{
    const float Speed = .9f;

    /// <summary>To be called in every frame in which a thing is loose. One that leaves faster than it would roll back is let go.</summary>
    /// <param name="edge">So far inside the picture its middle comes to rest.</param>
    public static void RollIn(this Body body, float edge)
    {
        var place = body.Transform.Position;
        float way = Camera.Of(body).Inside(place, edge).X - place.X;
        if (way == 0) return;
        int side = MathF.Sign(way);
        if (body.Velocity.X * side is > -Speed and < Speed) body.Velocity = body.Velocity with { X = side * Speed };
    }
}
