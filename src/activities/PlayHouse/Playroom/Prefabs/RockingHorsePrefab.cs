namespace Mobbi.PlayHouse;

/// <summary>Rocking horse with its saddle, the landing point for its rider, and the safe spot for frightened kids.</summary>
static class RockingHorsePrefab
{
    const float PivotHeight = .35f;
    const float Heading = 108;
    const float X = -1.6f;
    const float Z = -1.85f;

    /// <summary>Adds the rocking horse to the playroom.</summary>
    public static void AddTo(HouseRoom scene, PlayroomController room)
    {
        var rocker = scene.Add("Rocking horse", new(X, PivotHeight, Z), new(PlayroomRockingHorse.RestAngle, Heading, 0));
        var visual = AddVisual(scene);
        visual.Transform.Parent = rocker.Transform;

        var horse = rocker.Add<PlayroomRockingHorse>();
        room.playroomRockingHorse = horse;
        horse.room = room;
        horse.aSource = room.aSource;
        horse.saddle = scene.AddSnapPeg<BaseSnapPeg>("Saddle", visual.Transform.PointToWorld(new(0, 1.82f, -.12f)), Heading);
        horse.saddle.Transform.Parent = rocker.Transform;
        var creaks = HouseSounds.GetClipVariants("creak");
        horse.rockingLeftClip = creaks[0];
        horse.rockingRightClip = creaks[1];
        room.rockingHorseBackflipPoint = scene.AddMarker("Backflip landing point", new(-3.05f, 0, -2.3f), yaw: 130);
        room.runAwayPoint = scene.AddMarker("Run-away target", new(-3.9f, 0, -2.9f), yaw: 250);
    }

    /// <summary>Adds the rocking horse model, with colliders that do not block touches on the rider.</summary>
    static SceneObject AddVisual(HouseRoom scene) =>
        scene.Add(Toy.RockingHorse(new Colour(0xC8743C), Palette.Milk, Palette.Poppy), new(X, 0, Z), Heading, scale: 1.25f).WithBoxes(
            (new(1, .45f, 3), new(0, .25f, 0)),
            (new(1, 1.7f, 1.9f), new(0, .95f, 0)),
            (new(.8f, 1.1f, 1.1f), new(0, 2.15f, 1.1f)));
}
