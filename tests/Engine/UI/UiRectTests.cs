namespace Toybox.Engine.Tests;

public sealed class UiRectTests
{
    sealed class SmallToys : Scene
    {
        public override float ToyScale => .5f;

        protected override void Build() { }
    }

    sealed class Dialog : IPrefab
    {
        public string Name => "Dialog";

        public void Build(SceneObject sceneObject) => sceneObject.Add<UiRoot>();
    }

    readonly UiRect screen;

    public UiRectTests()
    {
        World.Start();
        Screen.Resize(1280, 720);
        screen = new SceneObject("Root").Add<UiRoot>().Rect;
    }

    static Vector3[] Corners(UiRect rect)
    {
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        return corners;
    }

    static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < .02f, $"{actual} is not {expected}.");

    [Theory]
    // The reference size is 1000 x 500. It fits completely (null), or its width (0), its height (1) or the average of both (.5) determines
    // the scale.
    [InlineData(1000, 500, null, 1, 1000, 500)]
    [InlineData(2000, 2000, null, 2, 1000, 1000)]
    [InlineData(1024, 768, null, 1.024f, 1000, 750)]
    [InlineData(1280, 720, null, 1.28f, 1000, 562.5f)]
    [InlineData(1024, 768, 0f, 1.024f, 1000, 750)]
    [InlineData(1024, 768, 1f, 1.536f, 666.667f, 500)]
    [InlineData(2000, 500, .5f, 1.41421f, 1414.21f, 353.553f)]
    public void Scale_depends_on_the_reference_size(int width, int height, float? match, float scale, float uiWidth, float uiHeight)
    {
        var root = screen.Root!;
        root.ReferenceSize = new(1000, 500);
        root.HeightMatchWeight = match;
        Screen.Resize(width, height);
        Assert.Equal(scale, root.ScaleFactor, .001f);
        AssertNear(new(uiWidth, uiHeight), screen.Size);
        var corners = Corners(screen);
        AssertNear(Vector2.Zero, new(corners[0].X, corners[0].Y));
        AssertNear(new(width, height), new(corners[2].X, corners[2].Y));
    }

    [Fact]
    public void Ui_root_fills_the_screen_also_in_a_scene_with_another_scale()
    {
        var holder = Scenes.Open(new SmallToys()).Add("Holder");
        var corners = Corners(new Dialog().Instantiate(holder.Transform).Get<UiRoot>()!.Rect);
        AssertNear(Vector2.Zero, new(corners[0].X, corners[0].Y));
        AssertNear(new(1280, 720), new(corners[2].X, corners[2].Y));
    }

    [Fact]
    public void Rectangle_follows_its_anchors_when_the_screen_size_changes()
    {
        var badge = screen.AddChild("Badge", new(100, 50), new(-10, -20), Vector2.One);
        var strip = screen.AddChild("Strip").FillParent(new(10, 20, 30, 40));
        var inner = strip.AddChild("Inner", new(60), new(5, 0), new(0, .5f));
        foreach (var (width, height) in new[] { (1280, 720), (1024, 768), (600, 900) })
        {
            Screen.Resize(width, height);
            var upperRight = Corners(badge)[2];
            var lowerLeft = Corners(strip)[0];
            AssertNear(new(width - 10, height - 20), new(upperRight.X, upperRight.Y));
            AssertNear(new(100, 50), badge.Size);
            AssertNear(new(10, 20), new(lowerLeft.X, lowerLeft.Y));
            AssertNear(new(width - 40, height - 60), strip.Size);
            var left = Corners(inner)[0];
            AssertNear(new(15, 20 + strip.Height / 2 - 30), new(left.X, left.Y));
        }
        strip.OffsetMax = strip.OffsetMax with { X = -100 };
        AssertNear(new(600 - 110, 900 - 60), strip.Size);

        // The pivot is at the upper right, so this moves the lower left corner.
        badge.Size = new(200, 60);
        AssertNear(new(590, 880), new(Corners(badge)[2].X, Corners(badge)[2].Y));
        AssertNear(new(390, 820), new(Corners(badge)[0].X, Corners(badge)[0].Y));
    }

    [Fact]
    public void Moving_the_transform_changes_the_anchored_position()
    {
        var rect = screen.AddChild("Rect", new(100), new(7, 0), new(0, 0));
        rect.Transform.LocalPosition += new Vector3(3, 4, 0);
        AssertNear(new(10, 4), rect.AnchoredPosition);
        Screen.Resize(2000, 2000);
        AssertNear(new(10, 4), rect.AnchoredPosition);
        AssertNear(new(10, 4), new(Corners(rect)[0].X, Corners(rect)[0].Y));
    }

    [Fact]
    public void Changing_the_parent_keeps_the_world_position_or_the_local_values()
    {
        UiRect left = screen.AddChild("Left", new(200), new(50, 50), Vector2.Zero);
        UiRect right = screen.AddChild("Right", new(400), new(-50, 50), new(1, 0));
        var item = left.AddChild("Item", new(20), new(10, 10), Vector2.Zero);
        var previous = Corners(item)[0];
        item.Transform.SetParent(right.Transform, keepWorld: true);
        AssertNear(new(previous.X, previous.Y), new(Corners(item)[0].X, Corners(item)[0].Y));
        AssertNear(new(60 - 830, 10), item.AnchoredPosition);
        item.AnchoredPosition = new(10, 10);
        item.Transform.SetParent(left.Transform, keepWorld: false);
        AssertNear(new(60, 60), new(Corners(item)[0].X, Corners(item)[0].Y));
    }

    [Fact]
    public void Copied_rectangle_adapts_to_its_new_parent()
    {
        var template = new SceneObject("Template", parent: null, isActive: false).Add<UiRect>();
        template.FillParent(new(5));
        var inner = template.AddChild("Inner", new(10), default, Vector2.One);
        var holder = screen.AddChild("Holder", new(300, 100), default, Vector2.Zero);
        var copy = template.Object.Copy(holder.Transform, isActive: true).Get<UiRect>()!;
        AssertNear(new(290, 90), copy.Size);
        var corner = Corners(copy.Transform.Children[0].Object.Get<UiRect>()!)[2];
        AssertNear(new(295, 95), new(corner.X, corner.Y));
        Assert.NotSame(inner, copy.Transform.Children[0].Object.Get<UiRect>());
    }

    [Fact]
    public void Ui_in_front_of_a_camera_fills_its_view()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.SetPose(new(3, 4, -20), Angle.Euler(10, 30, 0));
        var root = screen.Root!;
        root.ReferenceSize = new(1600, 900);
        root.Camera = camera;
        root.PlaneDistance = 20;
        World.Step();
        AssertNear(new(1600, 900), screen.Size);
        var corner = camera.ToScreen(Corners(screen)[2]);
        AssertNear(new(1280, 720), new(corner.X, corner.Y));
        Assert.Equal(20, corner.Z, .001f);

        var rect = screen.AddChild("Rect", new(160, 90), default, Vector2.Zero);
        Assert.True(rect.Contains(new(127, 71)));
        Assert.False(rect.Contains(new(129, 71)));
        AssertNear(new(80, 45), rect.PixelToLocal(new(64, 36))!.Value);
        camera.Transform.Rotate(y: 5);
        World.Step();
        Assert.True(rect.Contains(new(127, 71)));
    }
}
