using Mobbi;
using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

/// <summary>Tests for the stars that reward finished models.</summary>
public sealed class StarControllerTests
{
    readonly PlaySession play = PlaySession.Open<EmptyScene>();

    public StarControllerTests() => Sound.Library = new Toys.Sounds.SoundLibrary();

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
}
