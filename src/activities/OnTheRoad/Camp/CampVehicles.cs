using static Mobbi.OnTheRoad.CampObjects;

namespace Mobbi.OnTheRoad;

/// <summary>Builder for the campers' car with its caravan, and for the campers themselves.</summary>
sealed class CampVehicles(SubScene scene, StopForTheNightSceneController camp)
{
    /// <summary>Adds the car with its caravan, the campers and their guitar. Returns the caravan.</summary>
    public SceneObject Build()
    {
        var car = scene.Add("Car", new(2, 0, 3.5f));
        var carBody = scene.Add(RoadCars.Red, yaw: 90, parent: car.Transform);
        carBody.AddSpinningWheels(car);
        camp.car = car.Add<StopForTheNightCar>();
        var caravan = AddCaravan(car);
        AddCampers(carBody);
        camp.guitarCarAttachPoint = AddAttachPoint(carBody, "Luggage rack", new(0, 2.3f, -2.4f), yaw: 90);
        Vector3[] path = [new(-8.5f, 0, 3), new(-5, 0, 2.7f), new(-2, 0, 3.1f), new(.3f, 0, 3.33f), new(2, 0, 3.5f)];
        camp.pathPoints = [.. path.Select(position => scene.AddMarker("Entry waypoint", position))];
        AddLandingPoints();
        return caravan;
    }

    SceneObject AddCaravan(SceneObject car)
    {
        var hitch = car.AddChild("Hitch", new(-3.5f * scene.ToyScale, 0, 0));
        Vector3 position = new(-(CaravanToys.FrontX + .75f) * scene.ToyScale, 0, 0);
        var caravan = scene.Add(CaravanToys.Caravan, position, yaw: 0, parent: hitch.Transform);
        camp.car.trailerRotation = hitch.Add<StopForTheNIghtTrailerRotation>(trailer => trailer.carReference = car.Transform);
        caravan.AddChild("Lamp", new(-.3f, 3.6f, -.6f)).Add<Glow>(static lamp =>
        {
            lamp.Colour = Palette.Honey.Mix(Palette.Milk, .4f);
            lamp.Radius = 0;
            lamp.Range = 5;
        });
        AddWindow(caravan);
        return caravan;
    }

    /// <summary>Adds a window to the caravan, with a cat hidden behind its shutter.</summary>
    void AddWindow(SceneObject caravan)
    {
        scene.Add(CaravanToys.Window, new(1.5f, 3.3f, 1.35f), yaw: 0, parent: caravan.Transform);
        var catPortrait = new Portrait(Toy.Animal("cat")) { CloseUpJoint = Joint.Head };
        caravan.AddChild("Cat", new(1.5f, 3.27f, 1.28f)).AddRenderer(catPortrait.CreateTexture(), new(.95f));
        var shutter = scene.Add(CaravanToys.Shutter, new(.88f, 3.3f, 1), yaw: 0, parent: caravan.Transform);
        shutter.Add<TappableWindowOrDoor>(window =>
        {
            window.swingingTransform = shutter.Transform;
            window.openRotation = new(0, 150, 0);
        });
        shutter.Add<StopForTheNightWindow>();
    }

    void AddCampers(SceneObject carBody)
    {
        var seats = carBody.AddAttachPoints();
        // The campers are turned halfway towards the camera.
        foreach (var seat in seats) seat.Transform.Rotate(y: 40);
        camp.dulva = AddCamper(Characters.Dulva, StopForTheNightTottle.StopForTheNightTottleId.Dulva, SFX.or_twinkle_twinkle, seats[0]);
        camp.lorvo = AddCamper(Characters.Lorvo, StopForTheNightTottle.StopForTheNightTottleId.Lorvo,
            RoadSounds.Book["mus_strum_loop"], seats[1]);
    }

    StopForTheNightTottle AddCamper(Appearance appearance, StopForTheNightTottle.StopForTheNightTottleId id, string song, AttachPoint seat)
    {
        var body = scene.Add(Toy.Person(appearance));
        body.Require<Animator>().Controller = FigureControllers.InBed;
        var agent = body.AddSteering();
        var guitarHoldPoint = body.AddGuitarGrip();
        return body.AddFigure<StopForTheNightTottle>(camper =>
        {
            camper.guitarHoldPoint = guitarHoldPoint;
            camper.tottleId = id;
            camper.song = song;
            camper.agent = agent;
            camper.carAttachPoint = seat;
            // Allows the figure to snap onto the bed from any height, because the bed is low.
            camper.dragHengHeight = 0;
        });
    }

    void AddLandingPoints()
    {
        camp.dulvaReachPoint = scene.AddMarker("Dulva lands", new(1, 0, 2.15f));
        camp.lorvoReachPoint = scene.AddMarker("Lorvo lands", new(2.1f, 0, 2.1f));
    }
}
