namespace Toybox.Engine.Tests;

public sealed class VisibilityEventTests
{
    static readonly Vector3 besideView = new(40, 0, 0);
    static readonly Vector3 behindCameras = new(0, 0, -30);

    readonly VisibilityScene scene = new();

    [Fact]
    public void Object_is_visible_while_any_camera_shows_it()
    {
        var ball = scene.AddBall(besideView);
        World.Step();
        Assert.False(ball.IsVisible);
        Assert.Empty(scene.TakeEvents());

        AddSecondCamera();
        World.Step();
        Assert.True(ball.IsVisible);
        Assert.Equal(["visible"], scene.TakeEvents());

        // The ball moves from the view of one camera to that of the other.
        ball.Transform.Position = default;
        World.Step();
        Assert.True(ball.IsVisible);
        Assert.Empty(scene.TakeEvents());
    }

    [Fact]
    public void Object_becomes_invisible_when_no_camera_shows_it()
    {
        AddSecondCamera();
        var ball = scene.AddBall(default);
        World.Step();
        scene.TakeEvents();

        ball.Transform.Position = behindCameras;
        World.Step();
        World.Step();

        Assert.Equal(["invisible"], scene.TakeEvents());
    }

    [Fact]
    public void Disabled_camera_does_not_raise_an_event()
    {
        var ball = AddVisibleBall();

        scene.Camera.IsEnabled = false;
        World.Simulate(.1f);
        Assert.True(ball.IsVisible);

        scene.Camera.IsEnabled = true;
        World.Step();
        Assert.Empty(scene.TakeEvents());
    }

    [Fact]
    public void Deactivated_object_does_not_raise_an_event()
    {
        var ball = AddVisibleBall();

        ball.Object.IsActive = false;
        World.Step();

        Assert.False(ball.IsVisible);
        Assert.Empty(scene.TakeEvents());
    }

    [Fact]
    public void Unloaded_scene_does_not_raise_an_event()
    {
        var stall = Scenes.Open(new StallScene(), isAdditive: true);
        scene.LogVisibility(stall.FindAll<ModelRenderer>()[0]);
        World.Step();
        Assert.Equal(["visible"], scene.TakeEvents());

        Scenes.Unload(stall);
        World.Step();

        Assert.Empty(scene.TakeEvents());
    }

    [Fact]
    public void End_of_the_world_does_not_raise_an_event()
    {
        AddVisibleBall();

        World.End();

        Assert.Empty(scene.TakeEvents());
    }

    // Adds a camera that shows objects beside the view of the first one.
    static void AddSecondCamera() =>
        new SceneObject(name: "Second eye").Add<Camera>().Transform.Position = besideView + new Vector3(0, 0, -20);

    ModelRenderer AddVisibleBall()
    {
        var ball = scene.AddBall(default);
        World.Step();
        Assert.Equal(["visible"], scene.TakeEvents());
        return ball;
    }

    sealed class StallScene : Scene
    {
        protected override void Build() =>
            Add<ModelRenderer>(name: "Apple").Model = Model.Create(mesh => mesh.AddSphere(default, radius: .5f));
    }
}
