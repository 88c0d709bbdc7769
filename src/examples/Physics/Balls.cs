namespace Toybox.Examples;

static class Balls
{
    /// <summary>Adds a striped, bouncy ball.</summary>
    /// <param name="mass">Mass of the ball.</param>
    public static PhysicsBody AddBall(this Scene scene, float mass)
    {
        var ball = scene.Add(Toy.BeachBall(radius: .62f));
        ball.Require<Collider>().Bounciness = .5f;
        var body = ball.Add<PhysicsBody>();
        body.Mass = mass;
        body.UsesContinuousCollision = true;
        return body;
    }
}
