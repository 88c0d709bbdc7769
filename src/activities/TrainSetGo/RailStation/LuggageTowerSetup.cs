using Mobbi.AttachPoints;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Adds the luggage tower of the railway station, with its pieces and the two figures who handle them.</summary>
static class LuggageTowerSetup
{
    // Z coordinate at which luggage stands and falls.
    const float LuggageZ = -1.5f;

    // Physics layer of the luggage, which only collides with other luggage and its own floor, and not with figures.
    const int LuggageLayer = 20;

    static readonly Appearance porter = Characters.Bexter with
    {
        Name = "Porter",
        Girth = 1.1f,
        Face = Face.Happy,
        Hat = Caps.Peaked,
        HatColour = Palette.Ocean,
        Garment = Garment.Suit,
        ClothColour = Palette.Ocean,
        TrimColour = Palette.Honey,
        TrouserColour = Palette.Night,
        Badge = Badge.Buttons,
    };

    // The traveller has no brimmed hat, which would touch the luggage.
    static readonly Appearance traveller =
        Characters.Rulla with { Name = "Traveller", BackAccessory = BackAccessory.Rucksack, BackAccessoryColour = Palette.Poppy };

    /// <summary>Adds the luggage tower, the passenger who brings it, and the worker who throws it into the train.</summary>
    public static PropTowerController AddLuggageTower(this StationGround ground, SceneController_RAIL station)
    {
        AddLuggageFloor(ground);
        return ground.Object.AddChild("Luggage tower").Add<PropTowerController>(tower =>
        {
            tower.propPrefabs = [.. Luggage.All.Select(piece => AddLuggage(ground, piece.Toy, piece.Size))];
            tower.wobbleCurve = new((0, 0), (.1f, 1.3f), (.27f, -1.1f), (.43f, .8f), (.58f, -1.4f), (.75f, 1.2f), (.9f, -.9f), (1, 0));
            tower.station = station;
            tower.spawnPoint = ground.AddPoint("Luggage spawn point", new(-15.8f, 0, -.6f));
            tower.dropPoint = ground.AddPoint("Tower", new(-5.6f, 0, LuggageZ));
            tower.tottleStartPoint = ground.AddPoint("Passenger entry point", new(-16, 0, RailStationSetup.FrontZ), yaw: 90);
            tower.tottleTargetPoint = ground.AddPoint("Passenger target", new(-7.7f, 0, -.6f));
            tower.workerStartPoint = ground.AddPoint("Luggage worker entry point", new(-16, 0, 1.8f), yaw: 90);
            tower.workerTargetPoint = ground.AddPoint("Worker waiting position", new(-1.5f, 0, RailStationSetup.BackZ));
            tower.passenger = ground.AddFigure(traveller, tower.tottleStartPoint.LocalPosition, yaw: 90);
            tower.worker = ground.AddFigure(porter, new(-1.3f, 0, .25f));
            tower.particleSystemGroup = AddSparkles(ground);
        });
    }

    // Adds the invisible floor collider on which luggage falls. Luggage collides only with objects on its own layer.
    static void AddLuggageFloor(StationGround ground)
    {
        const int LayerCount = 32;
        var floor = ground.Object.AddChild("Luggage floor", new(0, -2, LuggageZ));
        floor.Layer = LuggageLayer;
        floor.Add<BoxCollider>(box => box.Size = new(40, 4, 20));
        for (int layer = 0; layer < LayerCount; layer++) Physics.IgnoreLayers(LuggageLayer, layer, layer != LuggageLayer);
    }

    static WobblingTowerProp AddLuggage(StationGround ground, Toy toy, Vector3 size)
    {
        var piece = ground.Object.AddChild(toy.Name);
        piece.IsActive = false;
        piece.Layer = LuggageLayer;
        piece.WithBoxCollider(size, new(0, size.Y / 2, 0)).Require<BoxCollider>().Bounciness = .2f;
        piece.Add<PhysicsBody>(body => body.IsDynamic = false).AngularDrag = 1;
        var luggage = piece.Add<WobblingTowerProp>(prop =>
        {
            prop.visual = toy.Instantiate(piece.Transform);
            prop.towerAttachPoint = piece.AddChild("Lid", new(0, size.Y, 0)).Add<AttachPoint>();
            prop.draggingPlane = new(0, 0, LuggageZ);
            prop.dragRotation = new(0, 195, 0);
            prop.returnToOrigin = false;
            prop.armOffset = new(0, -.55f, size.Z / 2 + .1f);
            // The luggage stays right of the flowers, which would hide it and receive its touches.
            prop.allowedBounds = new(ground.Centre.PointToWorld(new(-6.8f, -.3f, LuggageZ - .6f)),
                ground.Centre.PointToWorld(new(5.5f, 9, LuggageZ + .6f)));
        });
        piece.Add<Props.Physics>();
        return luggage;
    }

    static ParticleSystemGroup AddSparkles(StationGround ground)
    {
        var place = ground.AddPoint("Sparkles", new(0, 2.8f, Railway.RailsZ)).Object;
        // The fireworks are in front of the train, so that no brick hides them.
        var firework = FireworkEffects.Firework.Instantiate(place.Transform, new(0, 0, -1.4f), isActive: false);
        return place.Add<ParticleSystemGroup>(group =>
        {
            group.particleSystems = [.. firework.GetAllInChildren<ParticleSystem>(includeInactive: true)];
            foreach (var system in group.particleSystems)
            {
                system.DestroysObject = false;
                system.PlaysOnStart = false;
            }
            firework.IsActive = true;
        });
    }
}
