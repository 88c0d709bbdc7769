namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that makes rigid bodies hop when tapped.</summary>
static class PhysicsBodyExtensions
{
    /// <summary>Makes a rigid body hop in a random direction, or away from the edge of the screen if it is close to one.</summary>
    public static void HopAwayFromEdges(this PhysicsBody body, Camera camera)
    {
        const float UpSpeed = 8;
        const float SideSpeed = 3;
        const float EdgeDistance = 2;
        var position = body.Transform.Position;
        float toLeft = position.X - camera.GetLeftEdge(position).X;
        float toRight = camera.GetRightEdge(position).X - position.X;
        bool isNearEdge = MathF.Min(toLeft, toRight) < EdgeDistance;
        float awayFromEdge = toLeft <= toRight ? SideSpeed : -SideSpeed;
        body.Velocity = new(isNearEdge ? awayFromEdge : GameRandom.Range(-SideSpeed, SideSpeed), UpSpeed, 0);
    }
}
