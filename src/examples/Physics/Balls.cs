namespace Toybox.Examples;

static class Balls
{
    /// <summary>A striped ball that bounces.</summary>
    public static Body Ball(this Scene scene, float radius, float mass)
    {
        var toy = new Toy
        {
            Name = "Ball", Model = Model.Of(b => b.BeachBall(radius, Palette.Poppy, Palette.Milk, Palette.Ocean, Palette.Milk)),
            Solids = [Solid.Ball(radius, new(0, radius, 0))],
        };
        var ball = scene.Add(toy).With<Body>(body => (body.Mass, body.IsFast) = (mass, true));
        ball.Get<Collider>()!.Bounce = .5f;
        return ball;
    }
}
