namespace Mobbi.AirplaneAdventures;

/// <summary>What a loose thing does when it is tapped.</summary>
static class Hops
{
    /// <summary>Up, and to any side; near an edge of the picture, away from that.</summary>
    public static void HopAwayFromEdges(this PhysicsBody body, Camera eye)
    {
        const float Aside = 3, Near = 2;
        var place = body.Transform.Position;
        float left = place.X - eye.LeftEdge(place).X, right = eye.RightEdge(place).X - place.X;
        float x = MathF.Min(left, right) >= Near ? Chance.Between(-Aside, Aside) : left <= right ? Aside : -Aside;
        body.Velocity = new(x, 8, 0);
    }
}
