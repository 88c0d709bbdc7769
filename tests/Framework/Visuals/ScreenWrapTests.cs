using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ScreenWrapTests
{
    readonly PlaySession play = PlaySession.Open(new Space());

    [Theory]
    [InlineData(3, 0)]
    [InlineData(-3, 0)]
    [InlineData(0, 3)]
    [InlineData(0, -3)]
    public void Object_that_drifts_out_of_the_view_returns_on_the_other_side(float x, float y)
    {
        // Fraction of the screen by which an object can leave the view.
        const float Margin = .06f;
        var junk = new SceneObject(name: "Junk").Add<ScreenWrap>();
        junk.Transform.Position = new(0, 0, 2);

        var (positions, switches) = Drift(junk, new(x, y, 0), seconds: 20);

        Assert.InRange(switches, 2, 6);
        Assert.All(positions, static position => Assert.Equal(position, Vector2.Clamp(position, new(-Margin), new(1 + Margin))));
        Assert.Equal(2, junk.Transform.Position.Z, 1e-3f);
    }

    [Fact]
    public void Object_can_stay_outside_the_view_if_it_is_not_wrapped()
    {
        var junk = new SceneObject(name: "Junk").Add<ScreenWrap>();
        junk.IsWorldWrapping = false;
        junk.Transform.Position = new(90, 0, 2);
        play.Wait(.1f);
        Assert.Equal(90, junk.Transform.Position.X);
    }

    [Fact]
    public void Body_keeps_its_velocity_when_it_changes_sides()
    {
        var ball = new SceneObject(name: "Ball").Add<PhysicsBody>();
        ball.UsesGravity = false;
        ball.Drag = 0;
        ball.Velocity = new(6, 0, 0);
        var wrap = ball.Add<ScreenWrap>();

        play.WaitUntil(() => wrap.IsSwitchingScreenSides).Wait(2);
        Assert.Equal(6, ball.Velocity.X, .01f);
        Assert.InRange(Camera.Main!.ToViewport(ball.Transform.Position).X, 0, 1);
    }

    // Moves an object at a constant velocity. Returns its positions in the view, and how many times it wraps around the screen.
    (List<Vector2> Positions, int Switches) Drift(ScreenWrap junk, Vector3 velocity, float seconds)
    {
        var positions = new List<Vector2>();
        int switches = 0;
        for (float elapsed = 0; elapsed < seconds; elapsed += Time.FrameSeconds)
        {
            junk.Transform.Position += velocity * Time.FrameSeconds;
            play.Wait(Time.FrameSeconds);
            positions.Add(Camera.Main!.ToViewport(junk.Transform.Position).AsVector2());
            if (junk.IsSwitchingScreenSides) switches++;
        }
        return (positions, switches);
    }

    sealed class Space : Scene
    {
        protected override void Build()
        {
            var camera = Add<Camera>(new(0, 3, -20), name: "Camera");
            camera.IsMain = true;
            camera.Transform.LocalEulerAngles = new(12, 0, 0);
        }
    }
}
