using Toybox.Toys.Sounds;

namespace Mobbi.SummerAdventure;

/// <summary>Base class for the sub-scenes of the summer adventure play set. A photographer visits most of them.</summary>
abstract class AdventureSubScene : SubScene
{
    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => AdventureSounds.Book;

    /// <summary>Adds the photographer, who visits the sub-scene at random intervals and takes photos with each camera in turn.</summary>
    /// <param name="position">Spot where he takes photos.</param>
    /// <param name="side">Side of the screen where he enters and leaves.</param>
    protected SA_SnapHappy AddSnapHappy(IActiveSceneCheck sceneCheck, Vector3 position, SA_SnapHappy.Position side, params Camera[] cameras)
    {
        // The canvas is closer to the camera than all other objects.
        var photos = AddCanvas("Photos", new(1280, 720), distance: 3).AddPhotos(cameras);
        var photographer = AddFigure<SA_SnapHappyFig>(Characters.Photographer, position, scale: 1.1f);
        photographer.WithCamera(photos);
        var snapHappy = Add<SA_SnapHappy>(name: "Photographer visits");
        snapHappy.snapHappyFig = photographer;
        snapHappy.sceneCheck = sceneCheck;
        snapHappy.entrancePoint = AddMarker("Photographer entry point", position);
        snapHappy.exitPoint = AddMarker("Photographer exit point", position);
        snapHappy.entranceAndExitPosition = side;
        ViewSettings.OnOutOfSight += snapHappy.HidePhotographer;
        Arrived += snapHappy.HandleTransitionInComplete;
        Leaving += snapHappy.HandleTransitionAway;
        return snapHappy;
    }

    protected SA_SplashController AddSplashes()
    {
        var splashes = Add("Splashes");
        return splashes.Add<SA_SplashController>(controller =>
            controller.splashPrefab = SplashPrefabs.CreateSplashCrown(splashes.Transform));
    }
}
