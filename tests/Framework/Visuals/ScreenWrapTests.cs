using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ScreenWrapTests
{
    sealed class Space : Scene
    {
        protected override void Build()
        {
            var camera = Add<Camera>(new(0, 3, -20), name: "Camera");
            camera.IsMain = true;
            camera.Transform.LocalEulerAngles = new(12, 0, 0);
        }
    }

    readonly PlaySession play = PlaySession.Open(new Space());

    [Theory]
    [InlineData(3, 0)]
    [InlineData(-3, 0)]
    [InlineData(0, 3)]
    [InlineData(0, -3)]
    public void Object_that_drifts_out_of_the_view_returns_on_the_other_side(float x, float y)
    {
        const int FrameCount = 1200;
        var junk = new SceneObject(name: "Junk").Add<ScreenWrap>();
        junk.Transform.Position = new(0, 0, 2);
        Vector3 drift = new(x, y, 0);
        int switches = 0;
        var positions = new List<Vector2>();

        for (int i = 0; i < FrameCount; i++)
        {
            junk.Transform.Position += drift * Time.FrameSeconds;
            play.Wait(Time.FrameSeconds);
            positions.Add(Camera.Main!.ToViewport(junk.Transform.Position).AsVector2());
            if (junk.IsSwitchingScreenSides) switches++;
        }
        Assert.InRange(switches, 2, 6);
        Assert.All(positions, static position =>
        {
            Assert.InRange(position.X, -.06f, 1.06f);
            Assert.InRange(position.Y, -.06f, 1.06f);
        });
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
}
