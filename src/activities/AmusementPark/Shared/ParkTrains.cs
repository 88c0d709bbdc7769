namespace Mobbi.AmusementPark;

/// <summary>Adds toy trains to the amusement park's scenes.</summary>
static class ParkTrains
{
    /// <summary>Adds a train's engine and wagon, facing right, on either side of their parent's origin.</summary>
    public static (SceneObject Engine, SceneObject Wagon) AddCarriages(this SubScene scene, Transform parent, Colour colour, float size)
    {
        var engine = scene.Add(Toy.TrainEngine(colour, ParkToys.Brass), new(1.42f * size, 0, 0), yaw: 90, size, parent);
        var wagon = scene.Add(Toy.Wagon(Palette.Poppy, ParkToys.Brass, ParkToys.Brass), new(-1.5f * size, 0, 0), yaw: 90, size, parent);
        foreach (var carriage in (SceneObject[])[engine, wagon]) carriage.DisableColliders().Get<Animator>()?.Remove();
        return (engine, wagon);
    }

    /// <summary>Adds a second chimney, which stretches with each puff, on top of a train engine's own.</summary>
    public static Transform AddChimney(this SubScene scene, SceneObject engine) =>
        scene.Add(ParkToys.Chimney, new(0, 2.85f, 1.45f), parent: engine.Transform).Transform;

    /// <summary>Adds a train that crosses the background from time to time.</summary>
    public static AP_Train AddTrain(this SubScene scene, Vector3 position, Colour colour, float size = .8f)
    {
        var sceneObject = scene.Add("Train", position);
        var view = sceneObject.AddChild("View");
        view.AddTouchArea(new(6 * size, 2.4f * size, 1), new(0, 1.2f * size, 0));
        var (engine, wagon) = scene.AddCarriages(view.Transform, colour, size);
        return sceneObject.Add<AP_Train>(train =>
        {
            train.trainView = view;
            train.smokeStack = scene.AddChimney(engine);
            train.conductorAttachPoint = scene.AddRider("Cab", Characters.TrainDriver, engine, new(0, 1.02f, -1.75f), isSeat: false);
            train.passengerAttachPoint = scene.AddRider("Wagon", Characters.Tom, wagon, new(0, 1.1f, 0), isSeat: true);
        });
    }

    static AttachPoint AddRider(this SubScene scene, string name, Appearance appearance, SceneObject parent, Vector3 position, bool isSeat)
    {
        var seat = scene.AddAttachPoint<AttachPoint>(name, position, yaw: 90, isSeat, parent.Transform);
        using var _ = scene.WithParent(seat.Transform);
        var rider = scene.AddFigure<MobbiTottle>(appearance, yaw: 0);
        rider.Object.DisableColliders();
        seat.attachedItem = rider;
        return seat;
    }
}
