using static Mobbi.Cars.CarSelector.DriverType;

namespace Mobbi.Cars;

/// <summary>Extension methods that add the car's drivers and the attendants of the roadside stations.</summary>
static class RoadsidePeople
{
    /// <summary>Adds all drivers that the player can choose in the workshop.</summary>
    public static DB_CarDriver[] AddDrivers(this Scene scene) =>
        [.. new[] { RedRacer, BlueRacer, GroovyGranny, HipsterDad, BlueJacketMan }.Select(scene.AddDriver)];

    public static T AddPerson<T>(this Scene scene, Appearance appearance, Vector3 position, float yaw) where T : C_Human, new()
    {
        var toy = scene.Add(Toy.RoundPerson(appearance), position, yaw);
        toy.Require<Animator>().Controller = DriveAnimators.Person;
        toy.Add<PersonSounds>();
        var person = toy.Add<T>();
        person.head = toy.AddHeadController<MobbiCharacterHead>();
        person.head.eatingParticles = toy.AddCrumbs();
        person.face = toy.AddFaceController<MobbiHumanFace>();
        person.holdProp = toy.Require(HoldSockets.BothHands).Transform;
        return person;
    }

    static DB_CarDriver AddDriver(this Scene scene, CarSelector.DriverType type)
    {
        var driver = scene.AddPerson<DB_CarDriver>(CarDrivers.All[type], position: default, yaw: 0);
        driver.type = type;
        // While idle, the driver does not look past the side of the camera, so that the face stays visible.
        driver.head.lookRangeMin = driver.head.lookRangeMin with { X = 1 };
        foreach (var collider in driver.Object.GetAllInChildren<Collider>()) collider.IsTrigger = true;
        return driver;
    }
}
