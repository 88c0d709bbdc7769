using Mobbi.Paths;

namespace Mobbi.AmusementPark;

/// <summary>Roller coaster in the background of the fair. The track crosses the whole view, and the cars run from left to right.</summary>
static class RollerCoaster
{
    const int CarCount = 4;

    // The last point of a curve is also the first of the next one.
    const int PointsPerCurve = 3;

    // Bézier control points of the track. Every third point, starting with the first, is on the track itself.
    static readonly Vector3[] track =
    [
        new(-19, 1.4f, 0), new(-15, 1.4f, 0), new(-14, 3.1f, 0),
        new(-10, 3.1f, 0), new(-6, 3.1f, 0), new(-5.5f, .9f, 0),
        new(-2, .9f, 0), new(2, .9f, 0), new(3, 3.5f, 0),
        new(7, 3.5f, 0), new(11, 3.5f, 0), new(12, 1.2f, 0),
        new(19, 1.2f, 0),
    ];

    public static void AddRollerCoaster(this Scene scene, Vector3 position)
    {
        var coaster = scene.Add("Roller coaster", position);
        var path = coaster.Add<WayPath>(static path =>
        {
            path.points = [.. track];
            path.modes = new WayPath.PathControlPointMode[track.Length / PointsPerCurve + 1];
        });
        coaster.AddPart("Rails", FairToys.CreateRails(GetPointsAlongTrack()));
        coaster.Add<RollerCoasterCarController>(ride =>
        {
            ride.rideDuration = 4;
            ride.delayBetweenCars = .22f;
            ride.cars = [.. Enumerable.Range(0, CarCount).Select(_ => AddCar(scene, path))];
        });
    }

    static List<Vector3> GetPointsAlongTrack()
    {
        const int StepsPerCurve = 14;
        List<Vector3> points = [];
        for (int i = 0; i < track.Length - 1; i += PointsPerCurve)
            for (int step = 0; step < StepsPerCurve; step++)
                points.Add(WayPath.Bezier.GetPoint(track[i], track[i + 1], track[i + 2], track[i + 3], step / (float)StepsPerCurve));
        return points;
    }

    static RollerCoasterPathFollower AddCar(Scene scene, WayPath path)
    {
        var car = scene.Add("Car", parent: path.Transform);
        scene.Add(FairToys.CoasterCar, scale: 1.5f, parent: car.Transform);
        return car.Add<RollerCoasterPathFollower>(follower =>
        {
            follower.path = path;
            follower.pathFollower = car.Transform;
            follower.rotateToPath = true;
        });
    }
}
