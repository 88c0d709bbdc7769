namespace Toybox.Engine.Tests;

public sealed class VisibilityEventTests
{
    readonly VisibilityScene scene = new();

    sealed class StallScene : Scene
    {
        protected override void Build() =>
            Add<ModelRenderer>(name: "Apple").Model = Model.Create(mesh => mesh.AddSphere(default, radius: .5f));
    }

    [Fact]
    public void Visibility_events_consider_all_cameras()
    {
        var ball = scene.AddBall(new(40, 0, 0));
        World.Step();
        Assert.False(ball.IsVisible);

        var secondCamera = new SceneObject(name: "Second eye").Add<Camera>();
        secondCamera.Transform.Position = new(40, 0, -20);
        World.Step();
        ball.Transform.Position = default;
        World.Step();
        Assert.True(ball.IsVisible);

        ball.Transform.Position = new(0, 0, -30);
        World.Step();
        World.Step();
        Assert.Equal(["visible", "invisible"], scene.events);
    }

    [Fact]
    public void Disabling_and_unloading_do_not_raise_the_invisible_event()
    {
        var ball = scene.AddBall(default);
        var stall = Scenes.Open(new StallScene(), isAdditive: true);
        scene.LogVisibility(stall.FindAll<ModelRenderer>()[0]);
        World.Step();
        Assert.Equal(["visible", "visible"], scene.events);

        scene.Camera.IsEnabled = false;
        World.Simulate(.1f);
        Assert.True(ball.IsVisible);

        scene.Camera.IsEnabled = true;
        Scenes.Unload(stall);
        ball.Object.IsActive = false;
        World.Step();
        Assert.False(ball.IsVisible);

        World.End();
        Assert.Equal(["visible", "visible"], scene.events);
    }
}
