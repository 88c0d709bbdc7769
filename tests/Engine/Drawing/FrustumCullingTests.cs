namespace Toybox.Engine.Tests;

public sealed class FrustumCullingTests
{
    readonly List<string> events = [];
    readonly Camera camera;

    sealed class StallScene : Scene
    {
        protected override void Build() =>
            Add<ModelRenderer>(name: "Apple").Model = Model.Create(mesh => mesh.AddSphere(default, radius: .5f));
    }

    public FrustumCullingTests()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Transform.Position = new(0, 0, -20);
    }

    T LogVisibility<T>(T renderer) where T : Renderer
    {
        renderer.BecameVisible += () => events.Add("visible");
        renderer.BecameInvisible += () => events.Add("invisible");
        return renderer;
    }

    ModelRenderer AddBall(Vector3 position) => LogVisibility(new SceneObject(name: "Ball").Add<ModelRenderer>(ball =>
    {
        ball.Transform.Position = position;
        ball.Model = Model.Create(mesh => mesh.AddSphere(default, radius: .5f));
    }));

    [Theory]
    // At the origin, the view extends 10.2 units to each side, and 5.7 units up and down.
    [InlineData(10, 5, 0, 0, true)]
    [InlineData(-10, 0, 0, .5f, false)]
    [InlineData(0, 6, 0, 0, false)]
    [InlineData(0, 0, -30, 0, false)]
    public void Camera_knows_whether_a_point_is_in_view(float x, float y, float z, float margin, bool isInView) =>
        Assert.Equal(isInView, camera.IsInView(new(x, y, z), margin));

    /// <summary>Creates a toy with a body joint, far outside the view.</summary>
    static RiggedModelRenderer CreateToyWithBody()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddPart(Joint.Body, Model.Create(mesh => mesh.AddSphere(default, radius: .5f)));
        var toy = new SceneObject(name: "Toy").Add<RiggedModelRenderer>(toy => toy.CreateJoints(model));
        toy.Transform.Position = new(300, 0, 0);
        return toy;
    }

    void MoveCameraUntilVisible(Renderer toy)
    {
        while (!toy.IsVisible)
        {
            World.Step();
            camera.Transform.Position += Vector3.UnitX;
        }
    }

    [Fact]
    public void Off_screen_animator_reports_its_events_but_rarely_updates_its_pose()
    {
        int poseUpdates = 0;
        int clipEvents = 0;
        var animator = CreateToyWithBody().Add<Animator>();
        animator.EventReached += _ => clipEvents++;

        animator.Play(Clip.Loop("Rising", seconds: 1, (_, _) => poseUpdates++) with { Events = [(.5f, "Half")] });
        World.Simulate(3);

        Assert.Equal(3, clipEvents);
        Assert.InRange(poseUpdates, 2, 10);
    }

    [Fact]
    public void First_visible_pose_of_an_animator_is_up_to_date()
    {
        var toy = CreateToyWithBody();
        var animator = toy.Add<Animator>();
        animator.Play(Clip.Loop("Rising", seconds: 1, static (pose, t) => pose.Move(Joint.Body, y: t)));
        World.Simulate(3);

        MoveCameraUntilVisible(toy);

        Assert.Equal(animator.GetProgress() % 1, toy[Joint.Body]!.LocalPosition.Y, .001f);
    }

    [Fact]
    public void Visibility_events_consider_all_cameras()
    {
        var ball = AddBall(new(40, 0, 0));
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
        Assert.Equal(["visible", "invisible"], events);
    }

    [Fact]
    public void Disabling_and_unloading_do_not_raise_the_invisible_event()
    {
        var ball = AddBall(default);
        var scene = Scenes.Open(new StallScene(), isAdditive: true);
        LogVisibility(scene.FindAll<ModelRenderer>()[0]);
        World.Step();
        Assert.Equal(["visible", "visible"], events);

        camera.IsEnabled = false;
        World.Simulate(.1f);
        Assert.True(ball.IsVisible);

        camera.IsEnabled = true;
        Scenes.Unload(scene);
        ball.Object.IsActive = false;
        World.Step();
        Assert.False(ball.IsVisible);

        World.End();
        Assert.Equal(["visible", "visible"], events);
    }

    [Fact]
    public void Scene_that_slides_off_the_screen_delays_the_invisible_event()
    {
        var stationary = AddBall(default);
        var moving = AddBall(new(1, 0, 0));
        var scene = stationary.Object.Scene;
        World.Step();

        foreach (float slideOffset in (float[])[.3f, .8f, 1, 1])
        {
            scene.SlideOffset = slideOffset;
            World.Step();
        }
        Assert.False(stationary.IsVisible);

        moving.Transform.Position = new(40, 0, 0);
        World.Step();
        Assert.Equal(["visible", "visible"], events);

        scene.SlideOffset = 0;
        World.Step();
        Assert.True(stationary.IsVisible);
        Assert.Equal(["visible", "visible", "invisible"], events);
    }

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
    public void Bounds_follow_the_width_of_a_line_and_the_rotation_of_a_sprite_to_the_camera()
    {
        var line = new SceneObject(name: "Line").Add<LineRenderer>();
        line.SetPoints([default, Vector3.UnitX]);
        Assert.Equal(.1f, GetSize(line).Y, 1e-4f);

        line.Width = 2;
        Assert.Equal(2, GetSize(line).Y, 1e-4f);

        line.EndWidth = 3;
        Assert.Equal(3, GetSize(line).Y, 1e-4f);

        var sprite = new SceneObject(name: "Sprite").Add<SpriteRenderer>();
        sprite.Size = Vector2.One;
        Assert.Equal(0, GetSize(sprite).Z, 1e-4f);

        sprite.FacesCamera = true;
        Assert.True(GetSize(sprite).Z > 1);

        static Vector3 GetSize(Renderer renderer) => renderer.Bounds.Max - renderer.Bounds.Min;
    }

    [Fact]
    public void Copied_renderer_has_bounds_of_its_own()
    {
        var ball = AddBall(default);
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

    [Fact]
    public void Screen_and_world_positions_are_converted_for_a_partial_viewport()
    {
        camera.Viewport = new(.5f, 0, .5f, .5f);
        var position = new Vector3(1.5f, -.7f, 3);
        var pixel = camera.ToScreen(position);
        Assert.InRange(pixel.X, Screen.Width / 2f, Screen.Width);
        AssertNear(position, camera.FromScreen(pixel));

        float distance = Vector3.Distance(position, camera.Transform.Position);
        AssertNear(position, camera.RayThrough(new(pixel.X, pixel.Y)).PointAt(distance));

        static void AssertNear(Vector3 expected, Vector3 actual) => Assert.Equal(0, Vector3.Distance(expected, actual), 1e-3f);
    }

    [Fact]
    public void Lighting_is_blended_between_zones()
    {
        AddZone(0, LightingPresets.Day);
        AddZone(30, LightingPresets.Evening);
        var lighting = new Lighting();
        var average = (LightingPresets.Day.SkyLight + LightingPresets.Evening.SkyLight) / 2;

        Assert.Equal(LightingPresets.Day.SkyLight, SkyLightAt(3));
        Assert.Equal(LightingPresets.Evening.SkyLight, SkyLightAt(29));
        Assert.Equal(0, Vector3.Distance(average, SkyLightAt(15)), 1e-4f);

        static void AddZone(float x, LightingPreset preset)
        {
            var zone = new SceneObject(name: "Stage").Add<LightingZone>();
            zone.Transform.Position = new(x, 0, 0);
            zone.Lighting = preset;
        }

        Vector3 SkyLightAt(float x)
        {
            camera.Transform.Position = new(x, 8, -24);
            lighting.Update(camera);
            return lighting.SkyLight;
        }
    }
}
