using static Mobbi.OnTheRoad.RoadStopParts;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Builder for the roadside station with its four stops: a snack bar, a viewpoint with a dinosaur, a pond with a canoe, and an ice cream
/// stand.
/// </summary>
sealed class TripStops(Scene scene, ParallaxingElement tile, RoadSplatter splatter)
{
    /// <summary>Z coordinate of the kerb between the road and the pavement.</summary>
    const float KerbZ = 2.3f;

    /// <summary>All photographers at the stops.</summary>
    public List<RoadPhotographer> Photographers { get; } = [];

    /// <summary>Cameras that take the photos, in the same order as <see cref="Photographers"/>.</summary>
    public List<Camera> PhotoCameras { get; } = [];

    /// <summary>Adds the roadside station with its four stops to its road tile, and returns the station.</summary>
    public RoadStation Build()
    {
        var root = tile.Object.AddChild("Station");
        RoadStopParts parts = new(scene, root);
        FoodStops foodStops = new(scene, parts, root);
        root.AddModel("Pavement", BackdropParts.CreateModel(DrawPavement));
        var station = root.Add<RoadStation>();
        station.replacementTerrain = tile.Object.Require("Verge");
        station.parkingSpot = AddMarker(root, "Parking position", new(-3.55f, 0, 1.75f), yaw: 0);
        station.pullOutSpot1 = AddMarker(root, "Pull-out waypoint", new(-2.6f, 0, 1.4f), yaw: 0);
        station.startSpotDriver = AddMarker(root, "Driver start position", new(-.95f, 0, 2.5f));
        station.startSpotPassenger = AddMarker(root, "Passenger start position", new(.2f, 0, 2f));
        station.roadStops =
        [
            foodStops.AddSnackBar(),
            AddViewpoint(parts),
            new PondStop(scene, parts, splatter).Build(),
            foodStops.AddIceCreamStand(),
        ];
        return station;
    }

    static void DrawPavement(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xD9CFC4);
        using (mesh.PushTransform(0, -.02f, KerbZ + 2.2f)) mesh.AddStandingBox(new(13.6f, .07f, 4.5f), edgeRadius: .03f);
        // Kerb.
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, -.02f, KerbZ)) mesh.AddStandingBox(new(13.6f, .1f, .14f), edgeRadius: .04f);
    }

    RoadStop AddViewpoint(RoadStopParts parts)
    {
        var stop = parts.AddStop("Viewpoint");
        var dinosaur = scene.Add(Toy.Animal("triceratops"), new(2.7f, 0, 6.2f), yaw: 215, scale: 2.1f, stop.Transform);
        dinosaur.AddTapResponse(VO.or_bear_growl_01);
        stop.photographer = AddPhotographer(stop);
        AddPhotoCamera(stop);
        stop.loo = parts.AddLoo(stop);
        return stop;
    }

    /// <summary>Adds a photographer to a stop, with two plinths for travellers to pose on.</summary>
    RoadPhotographer AddPhotographer(RoadStop stop)
    {
        var person = scene.Add(Toy.Person(Characters.Photographer), new(4.6f, 0, 2.3f), yaw: 235, parent: stop.Transform);
        var photographer = person.AddFigure<RoadPhotographer>();
        photographer.seats = [AddPlinth(1.1f, 3.5f), AddPlinth(2.8f, 3.3f)];
        Photographers.Add(photographer);
        return photographer;

        AttachPoint AddPlinth(float x, float z)
        {
            var plinth = scene.Add(TripToys.Plinth, new(x, 0, z), parent: stop.Transform);
            return AddAttachPoint(plinth, "Pose", new(0, .5f, 0), isSeat: false);
        }
    }

    // The camera moves with the station. Its view contains the dinosaur and both plinths, but not the photographer.
    void AddPhotoCamera(RoadStop stop)
    {
        var camera = scene.AddPhotoCamera(new(2.3f, 1.7f, 0), new(2, 1.5f, 3.4f), fieldOfView: 42);
        camera.Transform.SetParent(stop.Transform, keepWorld: false);
        PhotoCameras.Add(camera);
    }
}
