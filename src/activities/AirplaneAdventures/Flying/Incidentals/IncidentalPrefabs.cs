using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the prefabs of all objects that drift through the sky, such as balloons and birds.</summary>
static class IncidentalPrefabs
{
    public static void AddIncidentals(this Scene scene, FH_SceneController game)
    {
        var incidentals = scene.Add<IncidentalItemManager>();
        incidentals.game = game;
        incidentals.airplanePrefab = scene.AddFarPlane();
        incidentals.seagullPrefab = scene.AddSeagull();
        incidentals.hotAirBalloonPrefab = scene.AddBalloon();
        incidentals.rainbowPrefab = scene.AddRainbow();
        AbstractIncidental[] prefabs =
            [incidentals.airplanePrefab, incidentals.seagullPrefab, incidentals.hotAirBalloonPrefab, incidentals.rainbowPrefab];
        foreach (var prefab in prefabs) prefab.Object.AddSteering(game.airplane).IsActive = false;
    }

    static AirplaneIncidental AddFarPlane(this Scene scene)
    {
        var plane = scene.Add("Far plane").Add<AirplaneIncidental>();
        plane.Transform.LocalScale = new(.35f);
        scene.Add(Toy.Airliner(), scale: 2, parent: plane.Transform);
        return plane;
    }

    static SeagullIncidental AddSeagull(this Scene scene)
    {
        var seagull = scene.Add(Toy.Animal("seagull"), scale: 2.2f).Add<SeagullIncidental>();
        seagull.anim = seagull.Require<Animator>();
        seagull.anim.Controller = FlyingAnimators.Seagull;
        return seagull;
    }

    static HotAirBalloon AddBalloon(this Scene scene)
    {
        var balloon = scene.Add<HotAirBalloon>();
        balloon.textures =
        [
            AddVariant(Palette.Poppy, Palette.Milk),
            AddVariant(Palette.Lagoon, Palette.Honey),
            AddVariant(Palette.Plum, Palette.Blossom),
        ];
        foreach (var variant in balloon.textures) variant.Object.IsActive = false;
        return balloon;

        Renderer AddVariant(params Colour[] colours) =>
            scene.Add(Toy.HotAirBalloon(colours), scale: 1.2f, parent: balloon.Transform).Require<Renderer>();
    }

    static CloudRainbowIncidental AddRainbow(this Scene scene)
    {
        var incidental = scene.Add<CloudRainbowIncidental>();
        var cloud = CloudModels.SmallCloud.Scaled(.7f, .7f, .7f);
        incidental.rainbow = incidental.Object.AddChild("Rainbow").AddRainbow<FH_CloudOnRainbow>(cloud);
        incidental.rainbow.incidental = incidental;
        return incidental;
    }
}
