namespace Toybox.Engine.Tests;

public sealed class RendererBoundsTests
{
    readonly VisibilityScene scene = new();

    [Fact]
    public void Renderer_is_visible_if_only_its_end_reaches_into_view()
    {
        var board = AddBoardOutsideView();

        World.Step();

        Assert.True(board.IsVisible);
    }

    [Fact]
    public void Bounds_consider_the_rotation()
    {
        var board = AddBoardOutsideView();
        board.Transform.LocalRotation = Angle.Euler(0, 0, 90);

        World.Step();

        Assert.False(board.IsVisible);
    }

    [Fact]
    public void Bounds_consider_the_scale()
    {
        var board = AddBoardOutsideView();
        board.Transform.LocalScale = new(.2f);

        World.Step();

        Assert.False(board.IsVisible);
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

    // Adds a horizontal board whose centre is outside the view, but whose end reaches into view.
    static ModelRenderer AddBoardOutsideView()
    {
        var board = new SceneObject(name: "Board").Add<ModelRenderer>();
        board.Model = Model.Create(static mesh => mesh.AddBox(new(6, .2f, .2f), edgeRadius: .05f));
        board.Transform.LocalPosition = new(12, 0, 0);
        return board;
    }
}
