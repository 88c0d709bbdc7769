using Toybox.Toys.People;
using Toybox.Toys.Sounds;

namespace Mobbi.SummerAdventure;

/// <summary>What several places of the adventure have: somebody who takes photos, and water that splashes.</summary>
abstract class AdventureSubScene : SubScene
{
    public override float ToySize => .5f;

    protected override SoundBook Book => AdventureSounds.Book;

    /// <summary>He comes by now and then. His photos show the place from one lens after the other.</summary>
    /// <param name="position">Where he stands while he is here.</param>
    protected SA_SnapHappy AddSnapHappy(IActiveSceneCheck place, Vector3 position, SA_SnapHappy.Position side, params Camera[] lenses)
    {
        // Before everything else, wherever it stands.
        var photos = AddCanvas("Photos", new(1280, 720), distance: 3).AddPhotos(lenses);
        var fig = AddFigure<SA_SnapHappyFig>(Characters.Photographer, position, scale: 1.1f);
        fig.WithCamera(photos);
        var snapHappy = Add<SA_SnapHappy>(name: "Photographer's ways");
        snapHappy.snapHappyFig = fig;
        snapHappy.sceneCheck = place;
        snapHappy.entrancePoint = Mark("Where photos are taken", position);
        snapHappy.exitPoint = Mark("Where the photographer waits", position);
        snapHappy.entranceAndExitPosition = side;
        Data.OnOutOfSight += snapHappy.PutAway;
        Arrived += snapHappy.HandleTransitionInComplete;
        Leaving += snapHappy.HandleTransitionAway;
        return snapHappy;
    }

    protected SA_SplashController AddSplashes()
    {
        var splashes = Add("Splashes");
        return splashes.Add<SA_SplashController>(it => it.splashPrefab = WaterEffects.SplashCrown(splashes.Transform));
    }

    /// <summary>A river across the picture, between two depths. It splashes where it is tapped.</summary>
    protected RiverSurface AddWater(float near, float far, Colour bed, Colour water, SA_SplashController splashes)
    {
        const float Width = 70;
        const float Depth = -1;
        float middle = (near + far) / 2;
        float across = far - near;
        Add("River bed", new(0, Depth, middle)).AddRenderer(Model.Create(mesh => mesh.In(bed).AddBoxTop(Width, across, .01f)),
            RenderRole.Backdrop);
        var surface = Add("River", new(0, 0, middle));
        var renderer = surface.AddRenderer(Model.Create(mesh => mesh.AddBoxTop(Width, across, .01f)), RenderRole.Water);
        renderer.Colour = water;
        renderer.Opacity = .76f;
        surface.Touchable(new Vector3(Width, .06f, across));
        var river = surface.Add<RiverSurface>(it => it.splashController = splashes);
        surface.Add<MobbiTouchInput>(static input => input.isDraggable = input.isLongPressable = false).OnPlainTouch += river.HandleTouch;
        surface.Add<SwipeSurface>();
        surface.Add<ParticleFloor>().pattern = Pattern.Water(water);
        return river;
    }

    /// <summary>Streaks of foam that drift to the right.</summary>
    protected RiverFoam AddFoam(float near, float far)
    {
        var foam = Add<RiverFoam>(new(0, .03f, 0), "Foam");
        for (int i = 0; i < 15; i++)
            foam.Object.AddPart("Streak", RiverToys.Streak, new(i * 1.6f - 12, 0, float.Lerp(near, far, i * .618f % 1)));
        return foam;
    }
}
