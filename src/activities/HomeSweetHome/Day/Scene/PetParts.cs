namespace Mobbi.HomeSweetHome;

/// <summary>Builds the dog and the cat, with their baskets and waypoints.</summary>
sealed class PetParts(SubScene scene, SceneController_ADAY home)
{
    public void Build()
    {
        var pets = scene.Add<DayPets>();
        home.pets = pets;
        pets.alarm = home.alarm;
        pets.dog = AddPet("dog", "Dog", new(-1.95f, 0, -1.2f), yaw: 200, index: 0);
        pets.cat = AddPet("cat", "Cat", new(-.1f, 0, -1.3f), yaw: 165, index: 1);
        pets.catNightPath =
        [
            scene.AddMarker("Cat waypoint", new(1.6f, 0, -1.7f)),
            scene.AddMarker("Cat waypoint", new(-2, 0, .6f)),
            scene.AddMarker("Cat waypoint", new(.4f, 0, .4f)),
        ];
        pets.dogPBPoints =
        [
            scene.AddMarker("Dog door position", DayLayout.Door + new Vector3(0, 0, -.5f)),
            scene.AddMarker("Dog clock position", new(-2.3f, 0, -2)),
            scene.AddMarker("Dog car position", new(3.5f, 0, -1.4f)),
            scene.AddMarker("Dog lawn position", new(-3.2f, 0, .9f)),
        ];
        pets.dogAppearParticles = scene.AddBurst(ParticleEffect.Stars, default, home.Transform, seconds: .5f);
    }

    Animal_ADAY AddPet(string species, string name, Vector3 position, float yaw, int index)
    {
        var pet = scene.Add(Toy.AnimalFigure(species), position, yaw, scale: 1.15f, name: name).AddFigure<Animal_ADAY>(animal =>
        {
            animal.door = home.door;
            animal.xBoundry = DayLayout.DragRangeX;
            // The pets can be dragged in a plane between the car and the flowers.
            animal.zDraggingPlane = -1.4f;
            animal.initialPosition = scene.AddMarker($"{name} start position", position, yaw);
            Vector3 basketPosition = new(DayLayout.HouseX + .2f + .5f * index, 0, DayLayout.FrontZ + 1.7f);
            animal.hidingPoint = scene.AddAttachPoint<AttachPoint>($"{name} basket", basketPosition, isSeat: false);
            animal.houseEntrance = scene.AddMarker("House entrance", DayLayout.Door + new Vector3(0, 0, .7f));
            animal.figHouseStartPosition = scene.AddMarker("House exit position", DayLayout.Door + new Vector3(0, 0, -.95f));
            animal.runPath = scene.AddPlayPath(isPet: true);
        });
        pet.Object.MakeCollidersTriggers();
        pet.sleepingVFX = scene.AddBurst(Snoring.SleepLetters, new(0, 1.8f, 0), pet.Transform, scale: .5f);
        return pet;
    }
}
