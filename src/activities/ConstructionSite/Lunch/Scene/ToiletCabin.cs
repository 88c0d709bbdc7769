namespace Mobbi.ConstructionSite;

/// <summary>Builds the portable toilet: the cabin with its door, the seat, and the queue in front of it.</summary>
static class ToiletCabin
{
    /// <summary>Adds the toilet. Tapping its door or roof opens or closes the door.</summary>
    public static Toilet AddToilet(this SubScene scene, Vector3 position)
    {
        var sceneObject = scene.Add("Toilet", position, new(0, 168, 0));
        var toilet = sceneObject.Add<Toilet>();
        sceneObject.WithBoxCollider(new(2.6f, 2, 3), new(0, 1, 1.2f), isTrigger: true).Add<Obstacle>().Size = new(1.6f, 1.4f);
        AddCabinAndDoor(toilet);
        toilet.snapPeg = sceneObject.AddChild("Seat", new(0, ToiletCabinModel.SeatHeight, 0)).Add<SnapPegToilet>();
        toilet.snapPeg.toilet = toilet;
        toilet.floorMark = sceneObject.AddChild("Floor mark", new(0, 0, 1.3f)).Transform;
        toilet.doorstep = sceneObject.AddChild("Doorstep", new(0, 0, 1.5f)).Transform;
        // Waiting positions in the order of the queue: beside the door, then behind the table, and then in front of the table.
        Vector3[] queueOffsets = [new(-.7f, 0, -1.8f), new(1.1f, 0, -1), new(2.95f, 0, -.3f), new(.9f, 0, -4.1f), new(2.3f, 0, -4.5f)];
        toilet.waitSpots = [.. queueOffsets.Select(offset => scene.AddMarker("Queue position", position + offset))];
        toilet.peeLoopSource = sceneObject.AddSoundLoop("pee_loop");
        // The drops are behind the upper edge of the door, and visible above it.
        var splash = scene.Add(SiteModels.CreateDrops(Palette.Sky), new(0, 1.3f, .4f), parent: sceneObject.Transform);
        toilet.splashParticles = splash.Require<ParticleSystem>();
        toilet.splashParticles.Size = (.22f, .36f);
        return toilet;
    }

    static void AddCabinAndDoor(Toilet toilet)
    {
        // The roof has its own collider. It is visible even when figures cover the open door, so a tap on it also moves the door.
        const float DoorWidth = ToiletCabinModel.DoorWidth;
        var cabin = toilet.Object.AddPart("Cabin", ToiletCabinModel.Cabin)
            .WithBoxCollider(new(ToiletCabinModel.RoofWidth, .5f, ToiletCabinModel.RoofDepth), new(0, 2.5f, 0));
        cabin.AddTapResponse(sound: "wood_knock", movement: "Shake").Tapped += toilet.DoorTapped;
        var hinge = toilet.Object.AddChild("Hinge", new(-DoorWidth / 2, 0, .66f));
        toilet.doorTransform = hinge.Transform;
        var door = hinge.AddPart("Toilet door", ToiletCabinModel.Door)
            .WithBoxCollider(new(DoorWidth, 1.15f, .2f), new(DoorWidth / 2, .7f, 0));
        door.AddTapResponse(sound: "", movement: "Shake").Tapped += toilet.DoorTapped;
    }
}
