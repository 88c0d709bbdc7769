using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>Extension method that adds the tractor for the bed's bricks, with its two possible drivers.</summary>
static class DeliveryTractorParts
{
    /// <summary>Adds the tractor on its lane in front of the base plate.</summary>
    public static TimeForBedDeliveryTractor AddTractor(this SubScene scene)
    {
        var tractor = scene.Add<TimeForBedDeliveryTractor>();
        var toy = scene.Add(LoaderTractor.Create(Palette.Poppy, Palette.Honey, BedtimeAnimators.Tractor), parent: tractor.Transform);
        toy.Require<Collider>().IsTrigger = true;
        tractor.vehicle = toy.Transform;
        tractor.truckAnimator = toy.Require<Animator>();
        tractor.bucketSpawnPoint = toy.Require(LoaderTractor.Cargo).Transform;
        tractor.load = tractor.bucketSpawnPoint.Object.AddChild("Heap", angles: new(0, -90, 0)).Add<ScoopLoad>();
        tractor.driveOnPoints = [OnLane(-16), OnLane(-7)];
        tractor.driveOffPoints = [OnLane(5), OnLane(15)];
        tractor.drivePathDuration = 1.8f;
        tractor.deliveryDuration = 3.2f;
        var gardener = Toy.RoundPerson(Characters.Gardener);
        tractor.farmerDriver = AddDriver(gardener, scale: .9f, AudioVO.AdultVO_Wave, AudioVO.AdultVO_Laugh, AudioVO.AdultVO_Startled);
        tractor.pugDriver = AddDriver(Toy.Animal("pug"), scale: 1.6f, AudioVO.PugVO_Wave, AudioVO.PugVO_Laugh, AudioVO.PugVO_Startled);
        tractor.pugDriver.Require<Animator>().Controller = BedtimeAnimators.PugDriver;
        return tractor;

        Transform OnLane(float x) => scene.AddMarker("Tractor waypoint", new(x, 0, BedtimeScene.LaneZ), yaw: 90);

        DeliveryDriver AddDriver(Toy figure, float scale, string wave, string laugh, string startled)
        {
            var driver = scene.Add(figure, yaw: 30, scale: scale, parent: toy.Require("Seat").Transform).AddCharacter<DeliveryDriver>();
            driver.Require<Collider>().IsEnabled = false;
            driver.driverWave = wave;
            driver.driverLaugh = laugh;
            driver.driverStartled = startled;
            return driver;
        }
    }
}
