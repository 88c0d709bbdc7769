using Mobbi;
using R3;
using SkiaSharp;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests of isolated sub-scenes, which share no landscape. Each of them is a separate world with its own camera, physics and lighting.
/// </summary>
public sealed class IsolatedSubSceneTests
{
    sealed class BookScene : ActivityScene
    {
        protected override void Build() { }
    }

    /// <summary>Prefab of a sphere with a box collider.</summary>
    sealed class BlockPrefab(Sizing sizing = Sizing.Toy) : IPrefab
    {
        public string Name => "Block";

        public Sizing Sizing => sizing;

        public void Build(SceneObject sceneObject)
        {
            sceneObject.Add<ModelRenderer>().Model = Model.Create(static mesh => mesh.AddSphere(default, radius: 1, detail: 4));
            sceneObject.Add<BoxCollider>().Size = new(2);
        }
    }

    /// <summary>Test component that runs an action in its next update, in the context of its scene, and counts clicks.</summary>
    sealed class TestBlock : Component, IPointerClick
    {
        public Action? action;
        public int taps;

        void IPointerClick.OnPointerClick(PointerEvent pointer) => taps++;

        protected override void OnUpdate()
        {
            action?.Invoke();
            action = null;
        }
    }

    sealed class Page(float toyScale) : AbstractSubScene
    {
        public TestBlock Block { get; private set; } = null!;

        public TransitionData View => ViewSettings;

        public override float ToyScale => toyScale;

        protected override void Build() => Block = Add(new BlockPrefab(), new(0, 2 * toyScale, 0)).Add<TestBlock>();
    }

    PlaySession play = null!;

    [Fact]
    public void Only_the_current_sub_scene_is_visible_touchable_and_audible()
    {
        var (current, next, _) = Open();
        PlayingSound? currentSound = null;
        PlayingSound? nextSound = null;

        RunIn(current, () => currentSound = Sound.Play("near"));
        RunIn(next, () => nextSound = Sound.Play("far"));
        Assert.True(currentSound!.IsAudible);
        Assert.False(nextSound!.IsAudible);
        Assert.True(current.Block.Get<Renderer>()!.IsVisible);
        Assert.False(next.Block.Get<Renderer>()!.IsVisible);

        play.Tap("Block");
        Assert.Equal(1, current.Block.taps);
        Assert.Equal(0, next.Block.taps);

        TapArrow("Right arrow");
        play.Tap("Block");
        Assert.Equal(1, current.Block.taps);
        Assert.Equal(1, next.Block.taps);
        Assert.False(currentSound.IsAudible);
        Assert.True(nextSound.IsAudible);
        Assert.Same(next.MainCamera, Camera.Main);
    }

    [Fact]
    public void Code_of_a_hidden_sub_scene_finds_only_its_own_objects()
    {
        // Number of objects that FindObjects looks for.
        const int SearchCount = 6;
        var (current, next, _) = Open();
        foreach (var scene in new[] { next, current }) scene.Add<BrickBuilding>();
        var foundScenes = new List<object?>();
        RunIn(next, () =>
        {
            FindObjects();
            next.Block.CallAfter(.1f, FindObjects);
            Observable.Timer(TimeSpan.FromSeconds(.1)).Subscribe(_ => FindObjects());
        });
        play.Wait(.3f);

        Assert.Equal(3 * SearchCount, foundScenes.Count);
        Assert.All(foundScenes, scene => Assert.Same(next, scene));
        Assert.Same(current, new SceneObject().Scene);

        void FindObjects()
        {
            foundScenes.Add(new SceneObject().Scene);
            foundScenes.Add(Camera.Main!.Object.Scene);
            foundScenes.Add(CameraEffects.Instance!.Object.Scene);
            foundScenes.Add(Physics.RayCast(new(new(0, 9, 0), -Vector3.UnitY))!.Value.Object.Scene);
            foundScenes.Add(Scenes.FindFirst<TestBlock>()!.Object.Scene);
            foundScenes.Add(BrickBuilding.Instance.Object.Scene);
        }
    }

    [Fact]
    public void Bodies_and_walkers_ignore_the_objects_of_other_sub_scenes()
    {
        var (current, next, _) = Open();
        next.Add(new BlockPrefab(), new(6, 0, 0), scale: 4);
        next.Add<WalkArea>();
        var aboveOwnBlock = current.Add(new BlockPrefab(), new(0, 6, 0)).Add<PhysicsBody>();
        var aboveOtherBlock = current.Add(new BlockPrefab(), new(6, 6, 0)).Add<PhysicsBody>();

        play.Wait(2);
        Assert.Equal(4, aboveOwnBlock.Transform.Position.Y, .1f);
        Assert.True(aboveOtherBlock.Transform.Position.Y < -5);
        Assert.Null(WalkArea.FindFor(current));
    }

    [Theory]
    [InlineData(-300, 1)]
    [InlineData(300, 2)]
    public void Two_sub_scenes_fill_the_screen_during_a_swipe_and_follow_the_finger(float pixels, int neighbour)
    {
        var (first, second, third) = Open();
        Page[] pages = [first, second, third];
        var finger = play.Touch(new Vector2(640, 600)).MoveTo(new Vector2(640 + pixels / 10, 600));
        float oldX = first.MainCamera!.PixelViewport.X;
        finger.MoveTo(new Vector2(640 + pixels, 600)).Wait(.2f);
        Assert.Equal(.9f * pixels, first.MainCamera.PixelViewport.X - oldX, 1.5f);

        finger.Lift();
        do
        {
            float[] leftEdges =
                [.. pages.Where(static scene => scene.IsOnScreen).Select(static scene => scene.MainCamera!.PixelViewport.X).Order()];
            if (leftEdges is not [0])
            {
                Assert.Equal(2, leftEdges.Length);
                Assert.True(leftEdges[0] < 0);
                Assert.Equal(Screen.Width, leftEdges[1] - leftEdges[0]);
            }
            play.Wait(Time.FrameSeconds);
        }
        while (TransitionSystem.Instance!.transitionInProgress);
        Assert.Equal([pages[neighbour]], pages.Where(scene => scene.IsOnScreen));
        Assert.Equal(0, pages[neighbour].SlideOffset);
    }

    [Fact]
    public void Toy_scale_affects_neither_the_image_nor_the_local_scale_of_objects()
    {
        var (fullScale, halfScale, _) = Open();
        Vector3 corner = new(1, 1, -1);
        Assert.Equal(fullScale.MainCamera!.ToViewport(fullScale.Block.Transform.PointToWorld(corner)).X,
            halfScale.MainCamera!.ToViewport(halfScale.Block.Transform.PointToWorld(corner)).X, 1e-4f);
        Assert.Equal(fullScale.MainCamera!.FocusRange.X / 2, halfScale.MainCamera!.FocusRange.X, 1e-3f);

        SceneObject toy = halfScale.Block.Object.Copy();
        SceneObject brick = halfScale.Add(new BlockPrefab(Sizing.Grid));
        var block = halfScale.Block.Transform;
        foreach (var (parent, keepsWorld) in new[] { (block, true), (null, false), (block, false), (null, true) })
        {
            toy.Transform.SetParent(parent, keepsWorld);
            brick.Transform.SetParent(parent, keepsWorld);
            Assert.Equal(Vector3.One, toy.Transform.LocalScale);
            Assert.Equal(Vector3.One, brick.Transform.LocalScale);
            Assert.Equal(1, WidthOf(toy));
            Assert.Equal(2, WidthOf(brick));
        }

        static float WidthOf(SceneObject sceneObject)
        {
            var bounds = sceneObject.Get<Collider>()!.Bounds;
            return bounds.Max.X - bounds.Min.X;
        }
    }

    [Fact]
    public void Camera_position_does_not_affect_the_position_of_the_view_in_the_activity()
    {
        var (current, next, _) = Open();
        Vector3 offset = new(120, -90, 0);
        current.View.cameraRef.Position += offset;
        current.View.gyroPivotRef.Position += offset;

        play.Wait(.1f);
        Assert.True(Vector3.Distance(AbstractSubScene.DefaultCameraPosition + offset, Camera.Main!.Transform.Position) < .5f);

        TapArrow("Right arrow");
        Assert.Same(next, Scenes.ShownIsolatedScene);
        Assert.True(Vector3.Distance(AbstractSubScene.DefaultCameraPosition / 2, Camera.Main!.Transform.Position) < .5f);
    }

    [Fact]
    public void Image_during_a_swipe_consists_of_both_sub_scenes()
    {
        var (day, night, _) = Open();
        night.LightingZone.Lighting = LightingPresets.Night;
        foreach (float x in (float[])[-7, -3, 4, 8]) day.Add(new BlockPrefab(), new(x, 3, 0));
        using SKBitmap left = CaptureAt(0);
        using SKBitmap both = CaptureAt(.5f);
        using SKBitmap right = CaptureAt(1);
        int centre = both.Width / 2;

        Assert.True(GetDifference(left, centre, right, centre) > 10);
        Assert.InRange(GetDifference(both, 0, left, centre), 0, .5);
        Assert.InRange(GetDifference(both, centre, right, 0), 0, .5);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Light_sources_illuminate_only_their_own_sub_scene(bool isGlow)
    {
        var (current, next, _) = Open();
        next.LightingZone.Lighting = LightingPresets.Night;
        current.LightingZone.Lighting = LightingPresets.Night;
        foreach (var scene in new[] { current, next }) scene.Add(new BlockPrefab(), new(0, 2, 4), scale: 4);
        Component light = isGlow ? next.Add<Glow>(new(0, 2, -2)) : next.Add<Projector>(new(0, 2, -2));
        if (light is Glow glow) glow.Range = 10;
        using SKBitmap currentLit = CaptureAt(0);
        using SKBitmap nextLit = CaptureAt(1);
        light.Object.IsActive = false;
        using SKBitmap currentUnlit = CaptureAt(0);
        using SKBitmap nextUnlit = CaptureAt(1);
        int quarter = currentLit.Width / 4;

        Assert.Equal(0, GetDifference(currentLit, quarter, currentUnlit, quarter));
        Assert.True(GetDifference(nextLit, quarter, nextUnlit, quarter) > .5);
    }

    /// <summary>Returns a screenshot of the view at a transition value, while the game is paused.</summary>
    /// <param name="transitionValue">Index of the sub-scene, or a value between two sub-scenes.</param>
    SKBitmap CaptureAt(float transitionValue)
    {
        using var capture = new ScreenCapture(Quality.Low);
        Scenes.FindObject("Buttons")?.IsActive = false;
        Time.Scale = 0;
        TransitionSystem.Instance!.SetFloatTransitionValue(transitionValue);
        play.Wait(Time.FrameSeconds);
        return capture.CaptureBitmap();
    }

    // Returns the average difference of the green channel between parts of two images, from 0 to 255. Each part is half as wide as an
    // image.
    static double GetDifference(SKBitmap first, int firstLeft, SKBitmap second, int secondLeft) =>
        (from x in Enumerable.Range(0, first.Width / 2)
         from y in Enumerable.Range(0, first.Height / 16)
         select Math.Abs(first.GetPixel(x + firstLeft, 16 * y).Green - second.GetPixel(x + secondLeft, 16 * y).Green)).Average();

    (Page, Page, Page) Open()
    {
        Page[] pages = [new(1), new(.5f), new(1)];
        PlaySet.Register("Book", static () => new BookScene(), ("A", () => pages[0]), ("B", () => pages[1]), ("C", () => pages[2]));
        play = PlaySession.Open("Book").Wait(1);
        return (pages[0], pages[1], pages[2]);
    }

    void RunIn(Page scene, Action action)
    {
        scene.Block.action = action;
        play.Wait(Time.FrameSeconds);
    }

    void TapArrow(string arrow) =>
        play.Tap(arrow).Wait(.1f).WaitUntil(static () => !TransitionSystem.Instance!.transitionInProgress).Wait(.1f);
}
