namespace Mobbi.FoodFun;

/// <summary>Creates the oven in the café kitchen. A fire glows behind its window during baking.</summary>
static class CafeOven
{
    /// <summary>Adds the oven with its door, its sound and a place for food.</summary>
    public static Oven AddTo(CafeScene scene, Vector3 position)
    {
        var oven = scene.Add(OvenModels.Oven, position).Add<Oven>();
        var door = oven.Object.AddChild("Oven door", OvenModels.Hinge);
        door.AddRenderer(OvenModels.Door);
        door.WithBoxCollider(new(2.2f, 1.8f, .3f), new(-1.05f, 0, -.1f));
        door.Add<PointerRelay>().Down = _ => oven.DoorTapped();
        oven.SetDoor(door, openAngles: new(0, -150, 0), openSound: "oven_open", closeSound: "oven_close");
        oven.ItemRef = oven.Object.AddChild("Tray", new(0, 1.06f, -.2f)).Transform;
        oven.FloorMark = scene.AddMarker("Oven position", position + new Vector3(-1, 0, -.95f), yaw: 115);
        oven.aSource = oven.Object.Add<SoundSource>();
        oven.aSource.Clip = FoodSounds.Book.GetClip("oven_loop");
        oven.timerFinishClip = Sound.GetClip("timer_ding");
        oven.fire = oven.Object.AddChild("Heat", new(0, 1.9f, -1.2f));
        oven.fire.Add<Glow>(static heat => heat.Colour = Palette.Carrot).Radius = 2.4f;
        oven.fire.IsActive = false;
        scene.AddObstacle(position.Add(z: .1f), new(1.35f, 1.2f));
        return oven;
    }
}
