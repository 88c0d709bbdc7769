namespace Mobbi.RescueAdventure;

/// <summary>Adds the fireman Corvane, who runs along the verge to the fire engine and rides on its deck.</summary>
static class CorvaneSetup
{
    const float VergeZ = CountryRoad.VergeZ;

    /// <summary>Adds the fireman Corvane, his spot on the fire engine, and his path to it.</summary>
    public static CorvaneController AddCorvane(this SubScene scene, FireTruckSceneController game)
    {
        var truck = game.fireTruck;
        var corvane = scene.AddTruckFireman<CorvaneController>(game, Characters.Corvane, new(4.7f, 0, VergeZ), yaw: 250);
        corvane.firetruckAttachPoint =
            scene.AddMarker("Corvane attach point", new(.35f, TruckBody.DeckHeight, -4.7f), yaw: 140, parent: truck.Body);
        corvane.startLift = .5f;
        corvane.particleWater =
        [
            scene.AddWaterJet(corvane, angle: 9, speed: 12),
            scene.AddWaterJet(corvane, angle: 14, speed: 9.6f),
            scene.AddWaterJet(corvane, angle: 22, speed: 7.2f),
        ];
        game.corvaneStart = scene.AddMarker("Corvane start position", new(3.4f, 0, VergeZ), yaw: 200);
        corvane.runningLookTarget = truck.Transform;
        corvane.pathFollower = scene.AddPathToTruck(corvane);
        truck.Object.RequireInChildren<LadderPivot>(includeInactive: true).firemanCorvane = corvane;
        return corvane;
    }

    static CorvanePathFollower AddPathToTruck(this SubScene scene, CorvaneController corvane)
    {
        var path = scene.Add<Paths.WayPath>(name: "Corvane's path");
        path.points = [new(4.7f, 0, VergeZ), new(2.4f, 0, VergeZ - .2f), new(-.6f, 0, VergeZ - .2f), new(-3, 0, VergeZ)];
        var follower = scene.Add<CorvanePathFollower>(name: "Corvane path follower");
        follower.path = path;
        follower.pathFollower = corvane.Transform;
        follower.rotateToPath = true;
        return follower;
    }
}
