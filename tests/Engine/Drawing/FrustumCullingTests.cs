namespace Toybox.Engine.Tests;

public sealed class FrustumCullingTests
{
    readonly List<string> events = [];
    readonly Camera camera;

    sealed class Stall : Scene
    {
        protected override void Build() => Add<ModelRenderer>(name: "Apple").Model = Model.Create(mesh => mesh.AddSphere(default, .5f));
    }

    public FrustumCullingTests()
    {
        World.Start();
        Screen.Resize(1280, 720);
        camera = new SceneObject("Eye").Add<Camera>();
        camera.Transform.Position = new(0, 0, -20);
    }

    T LogVisibility<T>(T renderer) where T : Renderer
    {
        renderer.BecameVisible += () => events.Add("seen");
        renderer.BecameInvisible += () => events.Add("lost");
        return renderer;
    }

    ModelRenderer AddBall(Vector3 position) => LogVisibility(new SceneObject("Ball").Add<ModelRenderer>(ball =>
    {
        ball.Transform.Position = position;
        ball.Model = Model.Create(mesh => mesh.AddSphere(default, .5f));
    }));

    [Theory]
    // There the picture goes 10.2 to each side, and 5.7 up and down.
    [InlineData(10, 5, 0, 0, true)]
    [InlineData(-10, 0, 0, .5f, false)]
    [InlineData(0, 6, 0, 0, false)]
    [InlineData(0, 0, -30, 0, false)]
    public void A_child_sees_what_is_in_the_picture(float x, float y, float z, float margin, bool isSeen) =>
        Assert.Equal(isSeen, camera.IsInView(new(x, y, z), margin));

    [Fact]
    public void A_toy_far_off_keeps_its_time_and_is_posed_again_before_it_is_seen()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddPart(Joint.Body, Model.Create(mesh => mesh.AddSphere(default, .5f)));
        var toy = new SceneObject("Toy").Add<RiggedModelRenderer>(toy => toy.CreateJoints(model));
        toy.Transform.Position = new(300, 0, 0);
        int poses = 0, marks = 0;
        var animator = toy.Add<Animator>();
        animator.EventReached += _ => marks++;
        animator.Play(Clip.Loop("Rising", 1, (pose, t) => { poses++; pose.Move(Joint.Body, y: t); }) with { Events = [(.5f, "Half")] });
        World.Simulate(3);
        Assert.Equal(3, marks);
        Assert.InRange(poses, 2, 10);

        for (; !toy.IsVisible; camera.Transform.Position += Vector3.UnitX) World.Step();
        Assert.Equal(animator.GetProgress() % 1, toy[Joint.Body]!.LocalPosition.Y, .001f);
    }

    [Fact]
    public void It_is_told_once_when_the_first_camera_finds_and_the_last_one_loses_a_thing()
    {
        var ball = AddBall(new(40, 0, 0));
        World.Step();
        Assert.False(ball.IsVisible);
        var second = new SceneObject("Second eye").Add<Camera>();
        second.Transform.Position = new(40, 0, -20);
        World.Step();
        ball.Transform.Position = default;
        World.Step();
        Assert.True(ball.IsVisible);
        ball.Transform.Position = new(0, 0, -30);
        World.Step();
        World.Step();
        Assert.Equal(["seen", "lost"], events);
    }

    [Fact]
    public void Neither_switching_off_nor_unloading_nor_a_moment_without_cameras_counts_as_lost()
    {
        var ball = AddBall(default);
        var scene = Scenes.Open(new Stall(), onTop: true);
        LogVisibility(scene.FindAll<ModelRenderer>()[0]);
        World.Step();
        Assert.Equal(["seen", "seen"], events);
        camera.IsEnabled = false;
        World.Simulate(.1f);
        Assert.True(ball.IsVisible);
        camera.IsEnabled = true;
        Scenes.Unload(scene);
        ball.Object.IsActive = false;
        World.Step();
        Assert.False(ball.IsVisible);
        Assert.Equal(["seen", "seen"], events);
        World.End();
        Assert.Equal(["seen", "seen"], events);
    }

    [Fact]
    public void A_scene_that_slides_off_the_screen_loses_only_what_has_left_its_picture_meanwhile()
    {
        var stays = AddBall(default);
        var leaves = AddBall(new(1, 0, 0));
        World.Step();
        foreach (float slide in (float[])[.3f, .8f, 1, 1])
        {
            stays.Object.Scene.SlideOffset = slide;
            World.Step();
        }
        Assert.False(stays.IsVisible);
        leaves.Transform.Position = new(40, 0, 0);
        World.Step();
        Assert.Equal(["seen", "seen"], events);
        stays.Object.Scene.SlideOffset = 0;
        World.Step();
        Assert.True(stays.IsVisible);
        Assert.Equal(["seen", "seen", "lost"], events);
    }

    [Theory]
    [InlineData(8, 1, 0, true)] // A long board reaches into the picture when it lies across,
    [InlineData(8, 1, 90, false)] // but not when it stands on end,
    [InlineData(8, .2f, 0, false)] // or has shrunk.
    public void Bounds_follow_turns_and_sizes(float x, float scale, float roll, bool isSeen)
    {
        var board = new SceneObject("Board").Add<ModelRenderer>();
        board.Model = Model.Create(mesh => mesh.AddBox(new(6, .2f, .2f), .05f));
        board.Transform.SetLocalTransform(new(x + 4, 0, 0), Angle.Euler(0, 0, roll), new(scale));
        World.Step();
        Assert.Equal(isSeen, board.IsVisible);
    }

    [Fact]
    public void A_copy_is_seen_where_it_stands_and_not_where_its_original_does()
    {
        var ball = AddBall(default);
        World.Step();
        var copy = ball.Object.Copy(at: new(50, 0, 0)).Get<ModelRenderer>()!;
        World.Step();
        Assert.True(ball.IsVisible);
        Assert.False(copy.IsVisible);
        Assert.Equal(50, copy.Bounds.Centre.X, .01f);
    }

    [Fact]
    public void A_jointed_toy_is_seen_where_its_parts_are()
    {
        var model = new RiggedModel();
        model.AddBone(Joint.Head, Joint.Root, new(0, 1, 0));
        model.AddPart(Joint.Head, Model.Create(mesh => mesh.AddSphere(default, .5f)));
        var rig = new SceneObject("Puppet").Add<RiggedModelRenderer>();
        rig.CreateJoints(model);
        World.Step();
        Assert.True(rig.IsVisible);
        rig[Joint.Head]!.LocalPosition = new(30, 0, 0);
        World.Step();
        Assert.False(rig.IsVisible);
        Assert.Equal(30, rig.Bounds.Centre.X, .01f);
    }

    [Fact]
    public void Screen_places_lead_there_and_back_also_in_a_part_of_the_screen()
    {
        camera.Viewport = new(.5f, 0, .5f, .5f);
        var position = new Vector3(1.5f, -.7f, 3);
        var pixel = camera.ToScreen(position);
        Assert.InRange(pixel.X, Screen.Width / 2f, Screen.Width);
        Assert.True(Vector3.Distance(position, camera.FromScreen(pixel)) < 1e-3f);
        Assert.True(Vector3.Distance(position,
            camera.RayThrough(new(pixel.X, pixel.Y)).PointAt(Vector3.Distance(position, camera.Transform.Position))) < 1e-3f);
    }

    [Fact]
    public void Moods_melt_on_the_way_and_reign_where_they_are_at_home()
    {
        foreach (var (x, mood) in new[] { (0f, LightingPresets.Day), (30f, LightingPresets.Evening) })
            new SceneObject("Stage").Add<LightingZone>(zone => (zone.Transform.Position, zone.Lighting) = (new(x, 0, 0), mood));
        var light = new Lighting();
        Vector3 At(float x)
        {
            camera.Transform.Position = new(x, 8, -24);
            light.Update(camera);
            return light.SkyLight;
        }
        Assert.Equal(LightingPresets.Day.SkyLight, At(3));
        Assert.Equal(LightingPresets.Evening.SkyLight, At(29));
        Assert.True(Vector3.Distance((LightingPresets.Day.SkyLight + LightingPresets.Evening.SkyLight) / 2, At(15)) < 1e-4f);
    }
}
