using Toybox.Toys.People;
using Toybox.Toys.Sounds;

namespace Mobbi.SummerAdventure;

/// <summary>What several places of the adventure have: somebody who takes photos, and water that splashes.</summary>
abstract class AdventurePlace : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => AdventureSounds.Book;

    /// <summary>He comes by now and then. His photos show the place from one lens after the other.</summary>
    /// <param name="at">Where he stands while he is here.</param>
    protected SA_SnapHappy AddSnapHappy(IActiveSceneCheck place, Vector3 at, SA_SnapHappy.Position side, params Camera[] lenses)
    {
        // Before everything else, wherever it stands.
        var photos = AddCanvas("Photos", new(1280, 720), distance: 3).AddPhotos(lenses);
        var fig = Figure<SA_SnapHappyFig>(Folk.Photographer, at, scale: 1.1f);
        fig.WithCamera(photos);
        var snapHappy = Add<SA_SnapHappy>(name: "Photographer's ways");
        snapHappy.snapHappyFig = fig;
        snapHappy.sceneCheck = place;
        snapHappy.entrancePoint = Mark("Where photos are taken", at);
        snapHappy.exitPoint = Mark("Where the photographer waits", at);
        snapHappy.entranceAndExitPosition = side;
        Entered += snapHappy.HandleTransitionIn;
        Reached += snapHappy.HandleTransitionInComplete;
        Left += snapHappy.HandleTransitionAway;
        return snapHappy;
    }

    protected SA_SplashController AddSplashes()
    {
        var splashes = Add("Splashes");
        return splashes.With<SA_SplashController>(it => it.splashPrefab = WaterLife.SplashCrown(splashes.Transform));
    }

    /// <summary>Confetti that knows the edges of the picture as soon as the child is here.</summary>
    protected CelebrationConfetti AddConfetti()
    {
        var confetti = Confetti();
        Reached += confetti.HandleOnTransitionComplete;
        return confetti;
    }
}
