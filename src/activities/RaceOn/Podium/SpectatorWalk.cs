namespace Mobbi.RacingCars;

/// <summary>Stroll of a spectator at the award ceremony: a random distance to one side and back again.</summary>
static class SpectatorWalk
{
    /// <summary>Half the width of a spectator, in units.</summary>
    const float HeadRadius = .45f;

    const float MinDistance = .5f;
    const float MaxDistance = 3;

    public static void Start(BrickHead head)
    {
        float distance = GameRandom.Range(MinDistance, MaxDistance);
        int side = GameRandom.NextValue < .5f ? -1 : 1;
        float freeDistance = GetFreeDistance(head, side, distance);
        if (freeDistance < MinDistance)
        {
            side = -side;
            freeDistance = GetFreeDistance(head, side, distance);
        }
        head.WalkWhileJumping(head.Transform.Position.Add(x: side * freeDistance), () => head.WalkWhileJumping(head.walkTarget));
    }

    /// <summary>Returns how far a spectator can move without leaving the view or hitting an obstacle, in units.</summary>
    /// <param name="side">-1 to move left, 1 to move right.</param>
    /// <param name="distance">Desired distance, in units.</param>
    public static float GetFreeDistance(BrickHead head, int side, float distance)
    {
        var position = head.Transform.Position;
        var viewLimit = Camera.GetCameraOf(head).ClampToView(position.Add(x: side * distance), HeadRadius);
        float freeDistance = MathF.Max(side * (viewLimit.X - position.X), 0);
        foreach (float depth in (ReadOnlySpan<float>)[-HeadRadius, HeadRadius])
        {
            var start = position + new Vector3(0, HeadRadius / 2, depth);
            var end = start.Add(x: side * (distance + HeadRadius));
            if (Toybox.Physics.LineCast(start, end, includeTriggers: false) is { } hit)
                freeDistance = Math.Clamp(hit.Distance - HeadRadius, 0, freeDistance);
        }
        return freeDistance;
    }
}
