namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Tests for the stars that reward finished models.</summary>
public sealed class StarControllerTests
{
    readonly PlaySession play = PlaySession.Open<EmptyScene>();

    readonly SoundRecorder recorder = new();
    readonly StarController stars;

    public StarControllerTests()
    {
        Sound.Library = new Toybox.Toys.Sounds.SoundLibrary();
        stars = CreateStars();
        stars.SetController(recorder);
        play.Wait(.1f);
    }

    [Fact]
    public void A_collected_star_drops_into_the_scene()
    {
        const float DropHeight = 10;
        var bigStar = stars.bigStar!.Transform;
        var initialPosition = bigStar.Position;

        stars.CollectStar();
        Assert.Equal(initialPosition.Y + DropHeight, bigStar.Position.Y, .1f);

        play.Wait(1);
        Assert.Equal(initialPosition, bigStar.Position);
        Assert.True(stars.bigStarBackground!.IsActive);
        Assert.Equal(["idle", "cheer", "appear"], recorder.playedSounds);
    }

    [Fact]
    public void A_collected_star_flies_to_its_slot()
    {
        stars.CollectStar();
        play.Wait(4);

        Assert.False(stars.bigStar!.IsActive);
        Assert.True(stars.starCollectables[0].Object.IsActive);
    }

    // The book has no further models, so the first star is also the last one.
    [Fact]
    public void All_stars_dance_after_the_last_star_and_come_to_rest()
    {
        const float RestScale = 3;

        stars.CollectStar();
        play.Wait(11);

        Assert.Contains("all", recorder.playedSounds);
        Assert.All(stars.starCollectables, static star => Assert.Equal(new(RestScale), star.Transform.LocalScale));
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

    /// <summary>Test double for the building controller that records the name of every sound played.</summary>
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
}
