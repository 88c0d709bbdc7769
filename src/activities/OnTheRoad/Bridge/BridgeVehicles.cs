using static Mobbi.OnTheRoad.BridgeScene;

namespace Mobbi.OnTheRoad;

/// <summary>Builder for the cars that wait at the gap, and for the bulldozer that clears bricks off the road.</summary>
sealed class BridgeVehicles(SubScene scene, BB_SceneController game)
{
    const float FarLaneZ = .95f;
    const float NearLaneZ = -1;

    /// <summary>Adds the vehicles to the scene, with the markers along their route.</summary>
    public void Build()
    {
        game.carRespawn = scene.AddMarker("Car entry point", new(-14, 0, 0));
        game.carStopPoint = scene.AddMarker("Car stop point", new(-HalfGap - 2.5f, 0, 0));
        game.carFinalDestination = scene.AddMarker("Car exit point", new(13.5f, 0, 0));
        game.cars =
        [
            AddVehicle<BB_Car>(RoadCars.Red, FarLaneZ, Characters.Amara, Characters.Leo),
            AddVehicle<BB_Car>(RoadCars.Yellow, FarLaneZ, Characters.Grandmother, Characters.Mei),
            AddVehicle<BB_Car>(RoadCars.Mint, FarLaneZ, Characters.Ravi, Characters.Zuri),
        ];
        game.bulldozer = AddVehicle<BB_Bulldozer>(Toy.Bulldozer(), NearLaneZ, Characters.Builder);
        game.bulldozer.dust =
            scene.Add(ParticleEffect.RoadDust, new(-1, .3f, 0), parent: game.bulldozer.Transform).Require<ParticleSystem>();
        game.sceneDustParticles = [AddDust(-HalfGap), AddDust(HalfGap)];

        ParticleSystem AddDust(float x)
        {
            var dust = scene.Add(ParticleEffect.RoadDust, new(x, RoadHeight, 0)).Require<ParticleSystem>();
            dust.Rate = 8;
            return dust;
        }
    }

    /// <summary>Adds a vehicle with its passengers.</summary>
    /// <param name="occupants">Appearances of the people in the vehicle, starting with the driver.</param>
    T AddVehicle<T>(Toy design, float laneZ, params ReadOnlySpan<Appearance> occupants) where T : BB_Car, new()
    {
        var root = scene.Add(design.Name, new(0, SurfaceHeight, laneZ));
        // The vehicle passes through bricks, so that it does not push them off the road.
        var toy = scene.Add(design, yaw: 90, parent: root.Transform).MakeCollidersTriggers();
        var seats = toy.AddAttachPoints();
        var vehicle = root.Add<T>();
        vehicle.driver = AddOccupant(occupants[0], seats[0]);
        if (occupants.Length > 1) vehicle.passenger = AddOccupant(occupants[1], seats[1]);
        return vehicle;
    }

    MobbiTottle AddOccupant(Appearance appearance, AttachPoint seat)
    {
        var figure = scene.AddFigure<MobbiTottle>(appearance);
        // A touch on the people counts as a touch on the vehicle.
        figure.Object.DisableColliders();
        seat.attachedItem = figure;
        // The people are turned halfway towards the camera.
        seat.Transform.Rotate(y: 40);
        return figure;
    }
}
