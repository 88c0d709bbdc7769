using Toybox.Toys.People;
using Toybox.Toys.Sounds;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Base class for the sub-scenes of the summer adventure play set. Contains methods that add the photographer and rivers.
/// </summary>
abstract class AdventureSubScene : SubScene
{
    const float RiverLength = 70;

    public override float ToyScale => .5f;

    protected override SoundBook Book => AdventureSounds.Book;

    /// <summary>Adds the photographer, who comes to the sub-scene at random intervals and uses the photo cameras in turn.</summary>
    /// <param name="position">Position at which he takes photos.</param>
    /// <param name="side">Side of the screen from which he enters.</param>
    protected SA_SnapHappy AddSnapHappy(IActiveSceneCheck sceneCheck, Vector3 position, SA_SnapHappy.Position side, params Camera[] cameras)
    {
        // The canvas is closer to the camera than all other objects.
        var photos = AddCanvas("Photos", new(1280, 720), distance: 3).AddPhotos(cameras);
        var fig = AddFigure<SA_SnapHappyFig>(Characters.Photographer, position, scale: 1.1f);
        fig.WithCamera(photos);
        var snapHappy = Add<SA_SnapHappy>(name: "Photographer's ways");
        snapHappy.snapHappyFig = fig;
        snapHappy.sceneCheck = sceneCheck;
        snapHappy.entrancePoint = AddMarker("Where photos are taken", position);
        snapHappy.exitPoint = AddMarker("Where the photographer waits", position);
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
            controller.splashPrefab = WaterEffects.CreateSplashCrown(splashes.Transform));
    }

    /// <summary>Adds a touch input component that only detects taps.</summary>
    protected static MobbiTouchInput AddTapInput(SceneObject sceneObject) => sceneObject.Add<MobbiTouchInput>(static input =>
    {
        input.isLongPressable = false;
        input.isDraggable = false;
    });

    /// <summary>Adds a river that flows from left to right and splashes when the player taps it.</summary>
    /// <param name="nearZ">Z coordinate of the near shore.</param>
    /// <param name="farZ">Z coordinate of the far shore.</param>
    protected RiverSurface AddWater(float nearZ, float farZ, Colour bed, Colour water, SA_SplashController splashes)
    {
        float centreZ = (nearZ + farZ) / 2;
        float width = farZ - nearZ;
        AddRiverBed(centreZ, width, bed);
        return AddWaterSurface(centreZ, width, water, splashes);
    }

    void AddRiverBed(float centreZ, float width, Colour colour)
    {
        const float BedHeight = -1;
        var model = Model.Create(mesh => mesh.SetPaint(colour).AddBoxTop(RiverLength, width, edgeRadius: .01f));
        Add("River bed", new(0, BedHeight, centreZ)).AddRenderer(model, RenderRole.Backdrop);
    }

    RiverSurface AddWaterSurface(float centreZ, float width, Colour colour, SA_SplashController splashes)
    {
        var surface = Add("River", new(0, 0, centreZ));
        var model = Model.Create(mesh => mesh.AddBoxTop(RiverLength, width, edgeRadius: .01f));
        var renderer = surface.AddRenderer(model, RenderRole.Water);
        renderer.Colour = colour;
        renderer.Opacity = .76f;
        surface.AddTouchArea(new Vector3(RiverLength, .06f, width));
        var river = surface.Add<RiverSurface>(component => component.splashController = splashes);
        AddTapInput(surface).OnTouchOrLenientTap += river.HandleTouch;
        surface.Add<SwipeSurface>();
        surface.Add<ParticleFloor>().pattern = Pattern.Water(colour);
        return river;
    }

    /// <summary>Adds streaks of foam that drift to the right between two z coordinates.</summary>
    protected RiverFoam AddFoam(float nearZ, float farZ)
    {
        var foam = Add<RiverFoam>(new(0, .03f, 0), name: "Foam");
        for (int i = 0; i < 15; i++)
            foam.Object.AddPart("Streak", RiverToys.FoamStreak, new(i * 1.6f - 12, 0, float.Lerp(nearZ, farZ, i * .618f % 1)));
        return foam;
    }
}
