namespace Mobbi.RescueAdventure;

/// <summary>Small door of the fire station, which flies open when tapped.</summary>
static class StationDoor
{
    static readonly Model model = FireStationOpenings.Door.CreateLeaf(new(0xC8342E), static mesh =>
    {
        float width = FireStationOpenings.Door.Width;
        mesh.SetPaint(Palette.Honey).AddSphere(new(width - .42f, 1.9f, -.22f), radius: .15f, detail: 4);
        mesh.SetPaint(StationColours.Lamplight.WithGlow(.6f))
            .AddExtruded(Outline.Circle(new(width / 2, 3.1f), radius: .52f, segments: 20), thickness: .3f, edgeRadius: .03f);
    });

    /// <summary>Adds the small door of the fire station. It hits the dog if it flies open while the dog is behind it.</summary>
    public static void AddDoor(this SubScene scene, SceneObject house, FireDog dog, Transform hydrant)
    {
        var door = FireStationOpenings.Door.AddLeaf(house, "Door", model);
        door.Add<DoorOpen>(opener =>
        {
            opener.fireDogRef = dog;
            opener.hydrantTransform = hydrant;
            opener.aSource = door.Add<SoundSource>();
            opener.barkClip = scene.FindSound("dog_bark");
            opener.doorOpenSqueak = scene.FindSound("door_open_squeak");
            opener.doorClosedSqueak = scene.FindSound("door_close");
        });
    }
}
