using Mobbi;
using R3;
using SkiaSharp;

namespace Toybox.Framework.Tests;

public sealed class OwnWorldTests
{
    sealed class Book : ActivityScene
    {
        protected override void Build() { }
    }

    sealed class Block(Sizing sizing = Sizing.Toy) : IPrefab
    {
        public string Name => "Block";

        public Sizing Sizing => sizing;

        public void Build(SceneObject sceneObject)
        {
            sceneObject.Add<ModelRenderer>().Model = Model.Create(static mesh => mesh.AddSphere(default, 1, 4));
            sceneObject.Add<BoxCollider>().Size = new(2);
        }
    }

    /// <summary>Does what it is given in its own update, as a piece of a place would.</summary>
    sealed class Piece : Component, IPointerClick
    {
        public Action? job;
        public int taps;

        void IPointerClick.OnPointerClick(PointerEvent pointer) => taps++;

        protected override void OnUpdate()
        {
            job?.Invoke();
            job = null;
        }
    }

    sealed class Page(float size) : AbstractSubScene
    {
        public Piece Piece { get; private set; } = null!;

        public TransitionData View => Data;

        public override float ToyScale => size;

        protected override void Build() => Piece = Add(new Block(), new(0, 2 * size, 0)).Add<Piece>();
    }

    PlaySession play = null!;

    [Fact]
    public void Only_the_place_where_the_child_is_is_seen_touched_and_heard()
    {
        var (here, next, _) = Open();
        PlayingSound? near = null, far = null;
        Do(here, () => near = Sound.Play("near"));
        Do(next, () => far = Sound.Play("far"));
        Assert.True(near!.IsAudible);
        Assert.False(far!.IsAudible);
        Assert.True(here.Piece.Get<Renderer>()!.IsVisible);
        Assert.False(next.Piece.Get<Renderer>()!.IsVisible);
        play.Tap("Block");
        Assert.Equal(1, here.Piece.taps);
        Assert.Equal(0, next.Piece.taps);

        Turn("Right arrow");
        play.Tap("Block");
        Assert.Equal(1, here.Piece.taps);
        Assert.Equal(1, next.Piece.taps);
        Assert.False(near.IsAudible);
        Assert.True(far.IsAudible);
        Assert.Same(next.MainCamera, Camera.Main);
    }

    [Fact]
    public void A_place_that_plays_on_unseen_stays_within_itself()
    {
        var (here, next, _) = Open();
        foreach (var page in new[] { next, here }) page.Add<BrickBuilding>();
        var found = new List<object?>();
        void Look() => found.AddRange(new SceneObject().Scene, Camera.Main!.Object.Scene, CameraEffects.Instance!.Object.Scene,
            Physics.RayCast(new(new(0, 9, 0), -Vector3.UnitY))!.Value.Object.Scene, Scenes.FindFirst<Piece>()!.Object.Scene,
            BrickBuilding.Instance.Object.Scene);
        Do(next, () =>
        {
            Look();
            next.Piece.CallAfter(.1f, Look);
            Observable.Timer(TimeSpan.FromSeconds(.1)).Subscribe(_ => Look());
        });
        play.Wait(.3f);
        Assert.Equal(18, found.Count);
        Assert.All(found, scene => Assert.Same(next, scene));
        Assert.Same(here, new SceneObject().Scene);
    }

    [Fact]
    public void Bodies_and_walkers_pass_through_what_a_neighbour_holds()
    {
        var (here, next, _) = Open();
        next.Add(new Block(), new(6, 0, 0), scale: 4);
        next.Add<WalkArea>();
        var onOwn = here.Add(new Block(), new(0, 6, 0)).Add<PhysicsBody>();
        var onNothing = here.Add(new Block(), new(6, 6, 0)).Add<PhysicsBody>();
        play.Wait(2);
        Assert.Equal(4, onOwn.Transform.Position.Y, .1f);
        Assert.True(onNothing.Transform.Position.Y < -5);
        Assert.Null(WalkArea.FindFor(here));
    }

    [Theory]
    [InlineData(-300, 1)]
    [InlineData(300, 2)]
    public void Two_pages_fill_the_screen_and_stay_under_the_finger(float pixels, int neighbour)
    {
        var (first, second, third) = Open();
        Page[] pages = [first, second, third];
        int pointerId = play.Press(new Vector2(640, 600));
        play.Move(pointerId, new Vector2(640 + pixels / 10, 600));
        float before = first.MainCamera!.PixelViewport.X;
        play.Move(pointerId, new Vector2(640 + pixels, 600)).Wait(.2f);
        Assert.Equal(.9f * pixels, first.MainCamera.PixelViewport.X - before, 1.5f);
        play.Release(pointerId);
        do
        {
            float[] edges = [.. pages.Where(page => page.IsOnScreen).Select(page => page.MainCamera!.PixelViewport.X).Order()];
            if (edges is not [0])
                Assert.True(edges is [< 0 and var left, var right] && right - left == Screen.Width, string.Join(' ', edges));
            play.Wait(Time.FrameSeconds);
        }
        while (TransitionSystem.Instance!.transitionInProgress);
        Assert.Equal([pages[neighbour]], pages.Where(page => page.IsOnScreen));
        Assert.Equal(0, pages[neighbour].SlideOffset);
    }

    [Fact]
    public void At_half_size_the_picture_is_the_same_and_a_scale_of_one_is_the_usual_size_wherever_a_toy_hangs()
    {
        var (full, half, _) = Open();
        Vector3 corner = new(1, 1, -1);
        Assert.Equal(full.MainCamera!.ToViewport(full.Piece.Transform.PointToWorld(corner)).X,
            half.MainCamera!.ToViewport(half.Piece.Transform.PointToWorld(corner)).X, 1e-4f);
        Assert.Equal(full.MainCamera.FocusRange.X / 2, half.MainCamera.FocusRange.X, 1e-3f);

        SceneObject toy = half.Piece.Object.Copy();
        SceneObject brick = half.Add(new Block(Sizing.Grid));
        foreach (var (holder, keepsWorld) in new[] { (half.Piece.Transform, true), (null, false), (half.Piece.Transform, false),
            (null, true) })
        {
            toy.Transform.SetParent(holder, keepsWorld);
            brick.Transform.SetParent(holder, keepsWorld);
            Assert.Equal(Vector3.One, toy.Transform.LocalScale);
            Assert.Equal(Vector3.One, brick.Transform.LocalScale);
            Assert.Equal(1, WidthOf(toy));
            Assert.Equal(2, WidthOf(brick));
        }

        static float WidthOf(SceneObject sceneObject) => sceneObject.Get<Collider>()!.Bounds is var box ? box.Max.X - box.Min.X : 0;
    }

    [Fact]
    public void A_camera_that_has_gone_far_away_does_not_move_the_view_along_the_row()
    {
        var (here, next, _) = Open();
        Vector3 away = new(120, -90, 0);
        here.View.cameraRef.Position += away;
        here.View.gyroPivotRef.Position += away;
        play.Wait(.1f);
        Assert.True(Vector3.Distance(AbstractSubScene.DefaultCameraPosition + away, Camera.Main!.Transform.Position) < .5f);
        Turn("Right arrow");
        Assert.Same(next, Scenes.ShownScene);
        Assert.True(Vector3.Distance(AbstractSubScene.DefaultCameraPosition / 2, Camera.Main!.Transform.Position) < .5f);
    }

    [Fact]
    public void Half_way_through_a_swipe_the_picture_is_one_half_of_each_page()
    {
        var (day, night, _) = Open();
        night.LightingZone.Lighting = LightingPresets.Night;
        foreach (float x in (float[])[-7, -3, 4, 8]) day.Add(new Block(), new(x, 3, 0));
        using SKBitmap left = CaptureAt(0), both = CaptureAt(.5f), right = CaptureAt(1);
        int half = both.Width / 2;
        Assert.True(Difference(left, half, right, half) > 10);
        Assert.InRange(Difference(both, 0, left, half), 0, .5);
        Assert.InRange(Difference(both, half, right, 0), 0, .5);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Lamps_and_stars_shine_only_in_their_own_place(bool isLamp)
    {
        var (here, next, _) = Open();
        next.LightingZone.Lighting = LightingPresets.Night;
        here.LightingZone.Lighting = LightingPresets.Night;
        foreach (var page in new[] { here, next }) page.Add(new Block(), new(0, 2, 4), scale: 4);
        Component light = isLamp ? next.Add<Glow>(new(0, 2, -2)) : next.Add<Projector>(new(0, 2, -2));
        if (light is Glow lamp) lamp.Range = 10;
        using SKBitmap lit = CaptureAt(0), litThere = CaptureAt(1);
        light.Object.IsActive = false;
        using SKBitmap unlit = CaptureAt(0), unlitThere = CaptureAt(1);
        Assert.Equal(0, Difference(lit, lit.Width / 4, unlit, lit.Width / 4));
        Assert.True(Difference(litThere, lit.Width / 4, unlitThere, lit.Width / 4) > .5);
    }

    // While play stands still.
    SKBitmap CaptureAt(float value)
    {
        using var photo = new ScreenCapture(Quality.Low);
        Scenes.FindObject("Buttons")?.IsActive = false;
        Time.Scale = 0;
        TransitionSystem.Instance!.SetFloatTransitionValue(value);
        play.Wait(Time.FrameSeconds);
        return photo.CaptureBitmap();
    }

    // Of half a picture each, in 255ths of green.
    static double Difference(SKBitmap bitmap, int edge, SKBitmap other, int otherEdge) =>
        (from x in Enumerable.Range(0, bitmap.Width / 2)
         from y in Enumerable.Range(0, bitmap.Height / 16)
         select Math.Abs(bitmap.GetPixel(x + edge, 16 * y).Green - other.GetPixel(x + otherEdge, 16 * y).Green)).Average();

    (Page, Page, Page) Open()
    {
        Page[] pages = [new(1), new(.5f), new(1)];
        PlaySet.Register("Book", static () => new Book(), ("A", () => pages[0]), ("B", () => pages[1]), ("C", () => pages[2]));
        play = PlaySession.Open("Book").Wait(1);
        return (pages[0], pages[1], pages[2]);
    }

    void Do(Page page, Action job)
    {
        page.Piece.job = job;
        play.Wait(Time.FrameSeconds);
    }

    void Turn(string arrow) => play.Tap(arrow).Wait(.1f).WaitUntil(static () => !TransitionSystem.Instance!.transitionInProgress).Wait(.1f);
}
