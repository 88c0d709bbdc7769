namespace Toybox.Examples;

static class Balls
{
    /// <summary>A striped ball that bounces.</summary>
    public static Body AddBall(this Scene scene, float mass)
    {
        var ball = scene.Add(Toy.BeachBall(.62f));
        ball.The<Collider>().Bounce = .5f;
        var body = ball.With<Body>();
        body.Mass = mass;
        body.IsFast = true;
        return body;
    }
}
