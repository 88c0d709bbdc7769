namespace Toybox.Engine.Tests;

public sealed class RendererBoundsTests
{
    readonly VisibilityScene scene = new();

    [Theory]
    // The centre of the board is outside the view. Only a large, horizontal board reaches into view.
    [InlineData(1, 0, true)]
    [InlineData(1, 90, false)]
    [InlineData(.2f, 0, false)]
    public void Bounds_consider_rotation_and_scale(float scale, float roll, bool isVisible)
    {
        var board = new SceneObject(name: "Board").Add<ModelRenderer>();
        board.Model = Model.Create(mesh => mesh.AddBox(new(6, .2f, .2f), edgeRadius: .05f));
        board.Transform.SetLocalTransform(new(12, 0, 0), Angle.Euler(0, 0, roll), new(scale));

        World.Step();

        Assert.Equal(isVisible, board.IsVisible);
    }

    [Fact]
    public void Copied_renderer_has_bounds_of_its_own()
    {
        var ball = scene.AddBall(default);
        World.Step();
        var copy = ball.Object.Copy(position: new(50, 0, 0)).Get<ModelRenderer>()!;
        World.Step();

        Assert.True(ball.IsVisible);
        Assert.False(copy.IsVisible);
        Assert.Equal(50, copy.Bounds.Centre.X, .01f);
    }

    [Fact]
    public void Bounds_of_a_rig_follow_its_joints()
    {
        var model = new RiggedModel();
        model.AddBone(Joint.Head, Joint.Root, new(0, 1, 0));
        model.AddPart(Joint.Head, Model.Create(mesh => mesh.AddSphere(default, radius: .5f)));
        var rig = new SceneObject(name: "Puppet").Add<RiggedModelRenderer>();
        rig.CreateJoints(model);

        World.Step();
        Assert.True(rig.IsVisible);

        rig[Joint.Head]!.LocalPosition = new(30, 0, 0);
        World.Step();
        Assert.False(rig.IsVisible);
        Assert.Equal(30, rig.Bounds.Centre.X, .01f);
    }
}
