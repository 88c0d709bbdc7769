using static Mobbi.OnTheRoad.TripRoad;

namespace Mobbi.OnTheRoad;

/// <summary>Adds dashed lines, roadside animals, puddles and banana skins to the tiles of the scrolling road.</summary>
sealed class RoadTileContent(SubScene scene, RoadtripSceneController trip)
{
    /// <summary>Zero-based index of the road tile that contains the roadside station.</summary>
    public const int StationTile = 2;

    /// <summary>Probability that an optional object on a road tile is visible, from 0 to 1.</summary>
    const float SpawnChance = .45f;

    const float RoadsideZ = 3.8f;

    readonly RoadsideAnimals animals = new(scene);

    /// <summary>
    /// Adds the contents of a road tile: two roadside animals, a puddle, and on two of the three tiles also a banana skin.
    /// </summary>
    public void Build(ParallaxingElement tile, int index)
    {
        tile.chanceToShow = SpawnChance;
        tile.Object.AddModel("Dashes", BackdropParts.CreateModel(DrawDashedLine));
        var verge = tile.Object.AddChild("Verge");
        for (int i = 0; i < 2; i++) animals.Add(verge.Transform, new(7.2f * i - 3.4f, 0, RoadsideZ + .5f * i));

        float puddleZ = index % 2 == 0 ? NearLaneZ : FarLaneZ;
        tile.AddOptional(AddPuddle(new(4.5f - 3 * index, 0, puddleZ)));
        if (index == StationTile) return;
        float bananaZ = index == 0 ? FarLaneZ : NearLaneZ;
        tile.AddOptional(AddBananaSkin(new(-5, 0, bananaZ)));
    }

    SceneObject AddPuddle(Vector3 position)
    {
        var sceneObject = scene.Add("Puddle", position);
        sceneObject.IsActive = false;
        sceneObject.WithBoxCollider(new(1.6f, .3f, .8f), new(0, .1f, 0), isTrigger: true);
        sceneObject.Add<RoadPuddle>(puddle =>
        {
            trip.splatter ??= AddSplatter();
            puddle.splatter = trip.splatter;
            puddle.shapes = [.. Enumerable.Range(0, 3).Select(AddShape)];
        });
        sceneObject.Add<ExitLeft>();
        return sceneObject;

        SceneObject AddShape(int kind) => scene.Add(TripToys.CreatePuddle(kind), parent: sceneObject.Transform);
    }

    SceneObject AddBananaSkin(Vector3 position)
    {
        var sceneObject = scene.Add("Banana skin", position);
        sceneObject.IsActive = false;
        var toy = scene.Add(TripToys.BananaSkin, scale: .75f, parent: sceneObject.Transform);
        sceneObject.WithBoxCollider(new(.7f, .5f, .7f), new(0, .2f, 0), isTrigger: true);
        sceneObject.Add<RoadObstacle>(obstacle =>
        {
            obstacle.causesSpin = true;
            obstacle.touchCollision = true;
            obstacle.touch = sceneObject.AddTapInput();
            obstacle.anim = toy.Require<Animator>();
        });
        sceneObject.Add<ExitLeft>();
        return sceneObject;
    }

    RoadSplatter AddSplatter()
    {
        return scene.Add("Splashes", new(0, .1f, 0))
            .Add<RoadSplatter>(splatter => splatter.splatters = [AddSplash(splatter), AddSplash(splatter), AddSplash(splatter)]);

        ParticleSystem AddSplash(RoadSplatter splatter)
        {
            var splash = scene.Add(ParticleEffect.Splash, parent: splatter.Transform).Require<ParticleSystem>();
            splash.Loops = false;
            splash.PlaysOnStart = false;
            return splash;
        }
    }
}
