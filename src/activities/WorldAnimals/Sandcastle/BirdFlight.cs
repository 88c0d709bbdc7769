namespace Mobbi.WorldAnimals;

/// <summary>Flight movements of the toucan. Each method moves the bird for one frame.</summary>
sealed class BirdFlight(CameoBird bird)
{
    /// <summary>Minimum horizontal distance between the bird and a kid's head at the same height, in units.</summary>
    public const float HeadClearance = 1.5f;

    /// <summary>Maximum distance from its target for the bird to count as having arrived, in units.</summary>
    const float ArrivalDistance = .25f;

    /// <summary>Minimum distance of the hovering bird from the edges of the view, where the buttons are, in units.</summary>
    const float ScreenMargin = 1.7f;

    Transform Body => bird.Transform;

    public void FlyToward(Vector3 target) =>
        Body.Position = Vector3.Lerp(Body.Position, target, MathF.Min(Time.Delta * bird.flightSpeed, 1));

    /// <summary>Moves the bird towards a position. Returns whether it has arrived.</summary>
    public bool TryReach(Vector3 target)
    {
        FlyToward(target);
        return Vector3.Distance(Body.Position, target) < ArrivalDistance;
    }

    /// <summary>Moves the bird towards its hovering position above a brick, clear of the kids' heads and the edges of the view.</summary>
    public void HoverOver(Vector3 brick)
    {
        TurnToward(brick, 2 * bird.flightSpeed);
        var position = GetPositionClearOfHeads(brick + bird.annoyanceOffset);
        FlyToward(Camera.GetCameraOf(bird).ClampToView(position, ScreenMargin));
    }

    /// <summary>Turns the bird towards a position.</summary>
    /// <param name="speed">Turning rate, as a fraction of the remaining angle per second.</param>
    public void TurnToward(Vector3 target, float speed)
    {
        var offset = (target - Body.Position) with { Y = 0 };
        if (offset.LengthSquared() <= .001f) return;
        Body.Rotation = Blend.Lerp(Body.Rotation, Angle.LookRotation(offset), Time.Delta * speed);
    }

    /// <summary>Returns a hovering position for the bird, shifted sideways if the given one is too close to a kid's head.</summary>
    Vector3 GetPositionClearOfHeads(Vector3 position)
    {
        const float HeadBottom = -.9f;
        const float HeadTop = 1.5f;
        foreach (var kid in bird.kids)
        {
            var offset = position - kid.Transform.Position;
            bool isAtHeadHeight = offset.Y is > HeadBottom and < HeadTop;
            if (isAtHeadHeight && MathF.Abs(offset.X) < HeadClearance)
                position.X += MathF.CopySign(HeadClearance, offset.X) - offset.X;
        }
        return position;
    }
}
