using Toybox.Toys.Practices;
using static Mobbi.FireRescue.StationModels;

namespace Mobbi.FireRescue;

/// <summary>Builds the three firefighters, with their resting places and walkable areas.</summary>
sealed class FireBrigade(SubScene scene, WakeUpSceneController firehouse)
{
    /// <summary>Physics layer of the figures. The fire truck's sensors only detect this layer.</summary>
    public const int FigureLayer = 14;

    public void Build()
    {
        var bed = scene.AddBed(new(-2.65f, UpperFloorY, 5.6f));
        var cushion = scene.AddCushion(new(.75f, UpperFloorY, 5.1f));
        var stool = scene.AddStool(new(2.4f, UpperFloorY, 5.5f));
        scene.Add(Toy.CeilingLamp(), new(1.5f, RoofY - .2f, 6.4f)).AddTapResponse(sound: "sfx_bell");
        AttachPoint[] restingPlaces = [bed, cushion, stool, firehouse.slideAttachPoint];

        Surroundings surroundings = new(restingPlaces,
            GarageFloor: AddFloorBounds("Garage floor bounds", new(-1.2f, 0, 1.65f), width: 7.4f, depth: 1.7f),
            UpperFloor: AddFloorBounds("Upper floor", new(0, UpperFloorY, 5.2f), width: 8, depth: 2.6f),
            GarageMiddle: scene.AddMarker("Garage centre", new(-1.2f, 0, 1.5f)),
            Dreams: new(scene));
        firehouse.bedAttachPoint = bed;
        firehouse.dorvan = AddFireman<WakeUpDorvanTottle>(Characters.Dorvan, bed, surroundings);
        firehouse.pug = AddFireman<WakeUpPibbetFig>(Characters.Pibbet, cushion, surroundings);
        firehouse.flarro = AddFireman<WakeUpFlarroTottle>(Characters.Flarro, stool, surroundings);
        AddRoute(firehouse.flarro);
        scene.AddExtinguisher(firehouse.flarro, firehouse.sceneTottles);
    }

    // Adds the route around the upper floor on which a figure runs during an alarm.
    void AddRoute(WakeUpFig figure)
    {
        Vector3[] route =
            [new(3.2f, UpperFloorY, 6.4f), new(3.1f, UpperFloorY, 4.2f), new(-.3f, UpperFloorY, 3.9f), new(.1f, UpperFloorY, 6.4f)];
        figure.Require<SteeredAiAgent>().Path = [.. route.Select(position => scene.AddMarker("Round", position))];
    }

    T AddFireman<T>(Appearance appearance, AttachPoint home, Surroundings surroundings) where T : WakeUpFig, new()
    {
        var person = scene.Add(Toy.Person(appearance), home.Transform.Position, yaw: 180, name: appearance.Name);
        person.Layer = FigureLayer;
        person.Require<Animator>().Controller = StationAnimators.Fireman;
        person.AddSteering();
        person.Add<PhysicsBody>(static body => body.IsDynamic = false);
        AddTouchAreas(person);
        var figure = person.AddFigure<T>(figure =>
        {
            figure.home = home;
            figure.groundLevelAgentBounds = surroundings.GarageFloor;
            figure.upperLevelAgentBounds = surroundings.UpperFloor;
            figure.insideBoundsPoint = surroundings.GarageMiddle;
            figure.jumpPoint = scene.AddMarker("Jump", default);
            figure.leapCurve = KeyframeCurve.Linear((0, 0), (.2f, 2.2f), (.45f, 2.6f), (.75f, 1.5f), (1, 0));
        });
        figure.pizzaHoldPoint = person.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        figure.AddAttachPoints(surroundings.RestingPlaces);
        figure.dreams = surroundings.Dreams.AddTo(person, appearance.Name);
        firehouse.sceneTottles.Add(figure);
        return figure;
    }

    static void AddTouchAreas(SceneObject person)
    {
        person.AddTouchArea(radius: .9f, new(0, 1.6f, 0));
        // The touch area of the head also covers a figure that lies down.
        person.Require(Joint.Head).Object.AddChild("Face").AddTouchArea(radius: 1, new(0, .6f, 0));
    }

    AgentBounds AddFloorBounds(string name, Vector3 centre, float width, float depth)
    {
        var bounds = scene.Add<AgentBounds>(centre, name);
        bounds.width = width;
        bounds.depth = depth;
        return bounds;
    }

    /// <summary>Scene objects shared by all firefighters: resting places, walkable areas and dream bubbles.</summary>
    sealed record Surroundings(AttachPoint[] RestingPlaces, AgentBounds GarageFloor, AgentBounds UpperFloor, Transform GarageMiddle,
        Dreams Dreams);
}
