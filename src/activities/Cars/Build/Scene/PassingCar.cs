using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>Adds the small sample car that drives past the workshop to show what can be built.</summary>
static class PassingCar
{
    /// <summary>Adds the sample car with its driver. It is hidden until it drives past.</summary>
    /// <param name="impressedX">X coordinate at which the car impresses the customer.</param>
    public static BuildACarInvitationPlayCar AddPassingCar(this Scene scene, float impressedX)
    {
        var car = scene.Add<BuildACarInvitationPlayCar>(new(-12, 0, -1.5f), name: "Passing car");
        car.Transform.LocalEulerAngles = new(0, 90, 0);
        car.speed = 7;
        car.carGroup = scene.Add(new Car(BaseType.Small, TopType.SmallCar_Yellow), parent: car.Transform);
        var seat = car.carGroup.RequireInChildren<ComponentType_Top>().Seat;
        var driver = scene.Add(Toy.RoundPerson(CarDrivers.All[DriverType.YellowJacketKid]), parent: seat.Transform);
        driver.AddHeadController<MobbiCharacterHead>();
        driver.AddFaceController<MobbiHumanFace>();
        driver.Add<PersonSounds>();
        car.carGroup.Add<BuldACarDriver>();
        car.objectOfInterstTarget = driver.Transform;
        car.impressedTriggerPosition = scene.Add("Impressed trigger", new(impressedX, 0, 0)).Transform;
        car.dustParticles = scene.Add(CarDust.Effect, new(0, .1f, -1), parent: car.Transform).Require<ParticleSystem>();
        return car;
    }
}
