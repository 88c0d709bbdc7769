namespace Mobbi.Cars;

/// <summary>Extension method that adds the dog crossing, where a guard stops the car until a dog has crossed the road.</summary>
static class DogCrossing
{
    public static DB_Station AddDogCrossing(this Scene scene)
    {
        // At the crossing, the car stops about two units before the usual position.
        const float StopOffset = -1.95f;
        const float CrossingX = 2.3f + StopOffset;
        var picture = new Portrait(StopSignModels.Board) { Yaw = 0, Pitch = 0 }.CreateTexture();
        var station = scene.AddStation<DB_StationStopSign>(Characters.Guard, new(1 + StopOffset, 0, 1.9f), picture);
        station.stopSign = scene.AddStopSign(station);
        station.Object.AddModel("Stripes", DogCrossingModels.Stripes, new(CrossingX, .045f, 0));
        station.readyToCross = station.AddMark("Kerb", new(CrossingX, 0, 2), yaw: 180);
        station.crossed = station.AddMark("Across", new(CrossingX, 0, -2.1f), yaw: 180);
        station.leave = station.AddMark("Exit point", new(CrossingX + 8, 0, -2.4f));
        station.crossers = [scene.AddDog("pug", station), scene.AddDog("dalmatian", station), scene.AddDog("puppy", station)];
        station.AddProp(DogCrossingModels.PawSign, new(3.6f + StopOffset, 0, 2.3f), sound: "spring_wobble");
        return station;
    }

    /// <summary>Puts a stop sign into the right hand of the crossing guard.</summary>
    static C_StopSign AddStopSign(this Scene scene, DB_Station station)
    {
        const float BoardHeight = 3.9f;
        var pole = scene.Add(StopSignModels.Pole, new(0, -1.1f, .1f), yaw: 180, parent: station.GetRightHand());
        var sign = pole.Add<C_StopSign>();
        sign.signMesh = pole.AddChild("Upright", new(0, BoardHeight, 0), new(-90, 0, 0)).AddChild("Board").Transform;
        scene.Add(StopSignModels.Board, parent: sign.signMesh).Transform.LocalEulerAngles = new(90, 0, 0);
        var wind = scene.AddSmoke(pole, new(0, BoardHeight, -.3f), [Palette.Milk]);
        wind.Loops = true;
        wind.Size = (.15f, .35f);
        wind.Speed = (1, 2.5f);
        sign.windParticles = [wind];
        return sign;
    }

    static DB_Pug AddDog(this Scene scene, string species, DB_Station station)
    {
        var toy = scene.Add(Toy.Animal(species), scale: 1.15f, parent: station.Transform);
        var dog = toy.Add<DB_Pug>();
        dog.anim = toy.Require<Animator>();
        return dog;
    }
}
