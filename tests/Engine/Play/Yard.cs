namespace Toybox.Engine.Tests;

/// <summary>Test scene with three balls. The ball named "Hidden" is behind a wall.</summary>
sealed class Yard : Scene
{
    public Action<Ball>? clicked;

    protected override void Build()
    {
        Add<Camera>(new(0, 0, -10));
        AddBall("Ball", new(-2, 0, 0));
        AddBall("Hidden", new(1, 0, 3));
        AddBall("Hole", new(3, 0, 0));
        var wall = Add("Wall", new(.5f, 0, 1));
        wall.Add<BoxCollider>().Size = new(2, 3, .1f);
        wall.Add<Ball>();
        Add("Ghost");
    }

    void AddBall(string name, Vector3 position)
    {
        var ball = Add(name, position).Add<Ball>();
        ball.Add<SphereCollider>();
        ball.clicked = () => clicked?.Invoke(ball);
    }
}
