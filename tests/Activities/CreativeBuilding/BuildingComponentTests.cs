using Mobbi;
using Mobbi.CreativeBuilding;
using Toybox.Toys;

namespace Toybox.Activities.Tests;

/// <summary>Tests for the components of building scenes: camera, stars and sounds.</summary>
public sealed class BuildingComponentTests
{
    sealed class TestScene : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 3, -20), name: "Camera").IsMain = true;
            // These models are needed for their sounds.
            Add(Toy.Stump(), new(8, 0, 0));
        }
    }

    /// <summary>Test double of the controller that records the names of all played sounds.</summary>
    sealed class SoundRecorder : IFreeBuildController
    {
        public List<string> playedSounds = [];

        public KeyframeCurve HighlightAnimation => BrickCurves.Grow;

        public bool Is3DObjectBehindUI(Transform target) => false;

        public SceneObject? HighlightOption(int choice) => null;

        public void PlayPromptAudio() { }

        public void PlayExplodingAudio() { }

        public void PlayTapAudio() { }

        public void PlayMultiBlueprintSpawnAudio() { }

        public void PlayAudio(SoundClip? clip) => playedSounds.Add(clip!.Name);

        public void Celebrate() { }

        public void CheckOnComplete() { }
    }

    // Duration in which the camera completes a step.
    const float ZoomSeconds = 3.1f;

    readonly PlaySession play = PlaySession.Open<TestScene>();

    public BuildingComponentTests() => Sound.Library = new Toys.Sounds.SoundLibrary();

    static BrickBuilding AddBuilding() => new SceneObject(name: "Building").Add<BrickBuilding>();

    static KiroBrick CreateBrick(float x, float y)
    {
        var sceneObject = new SceneObject(name: "Brick");
        sceneObject.Transform.Position = new(x, y, 0);
        return sceneObject.Add<KiroBrick>();
    }

    [Fact]
    public void The_camera_moves_back_for_a_brick_off_the_screen_and_forward_when_there_is_room()
    {
        var building = AddBuilding();
        building.AnchoredKiroBricks.AddRange([CreateBrick(0, 0), CreateBrick(0, 1)]);
        var zoom = new SceneObject(name: "Rig").Add<CameraZoomController>();
        play.Wait(Time.FrameSeconds);

        // A brick inside the limit does not move the camera.
        const float BoundsAllowance = .5f, LeftMargin = 1.7f;
        float limit = zoom.ScreenLeftBounds.X - BoundsAllowance + LeftMargin;
        zoom.CheckCameraZoomOut(new(limit + .01f, 0, 0));
        play.Wait(ZoomSeconds);
        Assert.Equal(new(0, .6f, -.8f), zoom.Transform.LocalPosition);

        // The camera moves back in two more steps until it reaches its maximum distance.
        Vector3 farLeft = new(-99, 0, 0);
        foreach (var (y, z) in new[] { (1.4f, -5f), (2.2f, -9.2f), (3f, -14f), (3f, -14f) })
        {
            zoom.CheckCameraZoomOut(farLeft);
            play.Wait(ZoomSeconds);
            AssertCameraAt(y, z);
        }

        // After a while, the camera moves forward by one step.
        play.Wait(3);
        AssertCameraAt(y: 3, z: -14);
        play.Wait(4);
        AssertCameraAt(y: 2.2f, z: -9.8f);

        building.AnchoredKiroBricks.Add(CreateBrick(99, 0));
        zoom.CheckAllBlocksPosition();
        play.Wait(ZoomSeconds);
        AssertCameraAt(y: 2.2f, z: -9.8f);

        void AssertCameraAt(float y, float z) =>
            Assert.Equal(0, Vector3.Distance(new(0, y, z), zoom.Transform.LocalPosition), 1e-4f);
    }

    [Fact]
    public void The_camera_moves_back_when_a_narrower_window_cuts_off_the_building()
    {
        Screen.Resize(width: 1680, height: 720);
        var zoom = new SceneObject(name: "Rig").Add<CameraZoomController>();
        var building = AddBuilding();
        play.Wait(Time.FrameSeconds);
        building.AnchoredKiroBricks.AddRange([CreateBrick(0, 0), CreateBrick(zoom.ScreenLeftBounds.X + 2, 0)]);
        zoom.CheckCameraZoomOut(building.AnchoredKiroBricks[1].Transform.Position);
        play.Wait(ZoomSeconds);
        Assert.Equal(-.8f, zoom.Transform.LocalPosition.Z);

        Screen.Resize(width: 960, height: 720);
        play.Wait(3.2f);
        Assert.True(zoom.Transform.LocalPosition.Z < -4);
    }

    [Fact]
    public void Stars_drop_in_and_fly_to_their_row_and_the_last_star_starts_the_celebration()
    {
        const float DropHeight = 10, RestScale = 3;
        var recorder = new SoundRecorder();
        var stars = CreateStars();
        stars.SetController(recorder);
        play.Wait(.1f);
        var bigStar = stars.bigStar!.Transform;
        var initialPosition = bigStar.Position;

        // The star drops into the scene.
        stars.CollectStar();
        Assert.Equal(initialPosition.Y + DropHeight, bigStar.Position.Y, .1f);
        play.Wait(1);
        Assert.Equal(initialPosition, bigStar.Position);
        Assert.True(stars.bigStarBackground!.IsActive);
        Assert.Equal(["idle", "cheer", "appear"], recorder.playedSounds);

        // The star flies to its slot. There are no further models, so this is the last star, and all stars dance.
        play.Wait(3);
        Assert.False(bigStar.Object.IsActive);
        Assert.True(stars.starCollectables[0].Object.IsActive);
        play.Wait(7);
        Assert.All(stars.starCollectables, static star => Assert.Equal(new(RestScale), star.Transform.LocalScale));
        Assert.Contains("all", recorder.playedSounds);
    }

    // Creates a star controller for a book with two stars.
    static StarController CreateStars()
    {
        var root = new SceneObject(name: "Canvas").Add<UiRoot>();
        return new SceneObject(name: "Stars").Add<StarController>(stars =>
        {
            stars.bigStar = AddImage("Big star", 0).Object;
            stars.bigStarBackground = AddImage("Shade", 0).Object;
            stars.starCollectables = [AddImage("Star 1", -100), AddImage("Star 2", 100)];
            stars.starCollectablePosition = [.. stars.starCollectables.Select(static (_, i) => new SceneObject($"Rest {i}").Transform)];
            stars.starWavePoints = stars.starCollectablePosition;
            stars.starCollectablesShinyParticle = [.. stars.starCollectables.Select(AddSparkles)];
            stars.starCirclePoints = [.. stars.starCollectablePosition.Select(static slot => slot.Object)];
            stars.starAppearClip = Sound.GetClip("appear");
            stars.starIdleClip = Sound.GetClip("idle");
            stars.allStarsCollectionClip = Sound.GetClip("all");
            stars.kidsCheer = Sound.GetClip("cheer");
        });

        UiImage AddImage(string name, float x) => root.Rect.AddChild(name, position: new(x, 0)).Add<UiImage>();

        static ParticleSystem AddSparkles(UiImage star) => star.Object.AddChild("Shine").Add<ParticleSystem>();
    }
}
