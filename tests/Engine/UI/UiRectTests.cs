namespace Toybox.Engine.Tests;

public sealed class UiRectTests
{
    sealed class ScaledScene : Scene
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
        Screen.Resize(width: 1280, height: 720);
        screen = new SceneObject(name: "Root").Add<UiRoot>().Rect;
    }

    /// <summary>Returns a corner of a rectangle in world space.</summary>
    /// <param name="index">0 to 3 for the lower left, upper left, upper right and lower right corner.</param>
    static Vector2 GetCorner(UiRect rect, int index)
    {
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        return new(corners[index].X, corners[index].Y);
    }

    static Vector2 LowerLeft(UiRect rect) => GetCorner(rect, 0);

    static Vector2 UpperRight(UiRect rect) => GetCorner(rect, 2);

    static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < .02f, $"{actual} is not {expected}.");

    [Theory]
    // The reference size is 1000 x 500. The scale is determined by the width (0), the height (1), the average of both (.5), or whichever
    // lets the reference size fit completely (null).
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
        AssertNear(Vector2.Zero, LowerLeft(screen));
        AssertNear(new(width, height), UpperRight(screen));
    }

    [Fact]
    public void Ui_root_fills_the_screen_also_in_a_scene_with_another_scale()
    {
        var parent = Scenes.Open(new ScaledScene()).Add("Parent").Transform;

        var dialog = new Dialog().Instantiate(parent).Get<UiRoot>()!.Rect;

        AssertNear(Vector2.Zero, LowerLeft(dialog));
        AssertNear(new(1280, 720), UpperRight(dialog));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(600, 900)]
    public void Rectangle_follows_its_anchors_when_the_screen_size_changes(int width, int height)
    {
        var badge = screen.AddChild("Badge", size: new(100, 50), position: new(-10, -20), anchor: Vector2.One);
        var strip = screen.AddChild("Strip").FillParent(new(10, 20, 30, 40));
        var inner = strip.AddChild("Inner", size: new(60), position: new(5, 0), anchor: new(0, .5f));

        Screen.Resize(width, height);

        AssertNear(new(width - 10, height - 20), UpperRight(badge));
        AssertNear(new(100, 50), badge.Size);
        AssertNear(new(10, 20), LowerLeft(strip));
        AssertNear(new(width - 40, height - 60), strip.Size);
        AssertNear(new(15, 20 + strip.Height / 2 - 30), LowerLeft(inner));
    }

    [Fact]
    public void Changing_an_offset_resizes_the_rectangle()
    {
        var strip = screen.AddChild("Strip").FillParent(new(10, 20, 30, 40));

        strip.OffsetMax = strip.OffsetMax with { X = -100 };

        AssertNear(new(1280 - 110, 720 - 60), strip.Size);
    }

    [Fact]
    public void Changing_the_size_keeps_the_pivot_in_place()
    {
        var badge = screen.AddChild("Badge", size: new(100, 50), position: new(-10, -20), anchor: Vector2.One);

        badge.Size = new(200, 60);

        AssertNear(new(1270, 700), UpperRight(badge));
        AssertNear(new(1070, 640), LowerLeft(badge));
    }

    [Fact]
    public void Moving_the_transform_changes_the_anchored_position()
    {
        var rect = screen.AddChild("Rect", size: new(100), position: new(7, 0), anchor: new(0, 0));

        rect.Transform.LocalPosition += new Vector3(3, 4, 0);
        AssertNear(new(10, 4), rect.AnchoredPosition);

        Screen.Resize(width: 2000, height: 2000);
        AssertNear(new(10, 4), rect.AnchoredPosition);
        AssertNear(new(10, 4), LowerLeft(rect));
    }

    [Fact]
    public void Changing_the_parent_keeps_the_world_position_or_the_local_values()
    {
        UiRect left = screen.AddChild("Left", size: new(200), position: new(50, 50), anchor: Vector2.Zero);
        UiRect right = screen.AddChild("Right", size: new(400), position: new(-50, 50), anchor: new(1, 0));
        var item = left.AddChild("Item", size: new(20), position: new(10, 10), anchor: Vector2.Zero);
        var previousCorner = LowerLeft(item);

        item.Transform.SetParent(right.Transform, keepWorld: true);
        AssertNear(previousCorner, LowerLeft(item));
        AssertNear(previousCorner - LowerLeft(right), item.AnchoredPosition);

        item.AnchoredPosition = new(10, 10);
        item.Transform.SetParent(left.Transform, keepWorld: false);
        AssertNear(new(60, 60), LowerLeft(item));
    }

    [Fact]
    public void Copied_rectangle_adapts_to_its_new_parent()
    {
        var template = new SceneObject(name: "Template", parent: null, isActive: false).Add<UiRect>();
        template.FillParent(new(5));
        var inner = template.AddChild("Inner", new(10), default, Vector2.One);
        var parent = screen.AddChild("Parent", new(300, 100), default, Vector2.Zero);

        var copy = template.Object.Copy(parent.Transform, isActive: true).Get<UiRect>()!;

        var innerCopy = copy.Transform.Children[0].Object.Get<UiRect>()!;
        Assert.NotSame(inner, innerCopy);
        AssertNear(new(290, 90), copy.Size);
        AssertNear(new(295, 95), UpperRight(innerCopy));
    }

    [Fact]
    public void Ui_in_front_of_a_camera_fills_its_view()
    {
        var camera = AttachToCamera();
        var corners = new Vector3[4];
        screen.GetCorners(corners);

        var upperRight = camera.ToScreen(corners[2]);

        AssertNear(new(1600, 900), screen.Size);
        AssertNear(new(1280, 720), new(upperRight.X, upperRight.Y));
        Assert.Equal(20, upperRight.Z, .001f);
    }

    [Fact]
    public void Ui_in_front_of_a_camera_converts_pixels_to_local_positions()
    {
        var camera = AttachToCamera();
        var rect = screen.AddChild("Rect", new(160, 90), default, Vector2.Zero);
        Assert.True(rect.Contains(new(127, 71)));
        Assert.False(rect.Contains(new(129, 71)));
        AssertNear(new(80, 45), rect.PixelToLocal(new(64, 36))!.Value);

        camera.Transform.Rotate(y: 5);
        World.Step();
        Assert.True(rect.Contains(new(127, 71)));
    }

    /// <summary>Shows the user interface 20 units in front of a new camera, with a reference size of 1600 x 900.</summary>
    Camera AttachToCamera()
    {
        var camera = new SceneObject(name: "Camera").Add<Camera>();
        camera.Transform.SetPose(new(3, 4, -20), Angle.Euler(10, 30, 0));
        var root = screen.Root!;
        root.ReferenceSize = new(1600, 900);
        root.Camera = camera;
        root.PlaneDistance = 20;
        World.Step();
        return camera;
    }
}
