using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Dog waiting behind the garden door until the player lets it in.</summary>
static class GardenDog
{
    /// <summary>Adds the dog and the garden door to the kitchen.</summary>
    /// <param name="wallZ">Z coordinate of the wall with the door.</param>
    public static KitchenDog AddTo(KitchenBuilder kitchen, float wallZ)
    {
        var scene = kitchen.Scene;
        var hiddenPoint = scene.AddMarker("Dog hiding position", new(GardenDoor.X + 3.8f, 0, 2.8f));
        var dog = scene.AddPugFigure<KitchenDog>(hiddenPoint.Position, yaw: 270);
        dog.room = kitchen.Room;
        dog.zPos = -2.2f;
        dog.refOutsideHidden = hiddenPoint;
        dog.refOutsideBehindDoor = scene.AddMarker("Dog door position", new(GardenDoor.X + .1f, 0, wallZ + .75f), yaw: 195);
        dog.door = GardenDoor.AddTo(kitchen, wallZ);
        dog.door.Pressed += dog.KitchenDoorTapped;
        dog.tapColliders = [.. dog.Object.GetAllInChildren<Collider>()];
        dog.Add<Walker>(static walker =>
        {
            walker.Speed = 3;
            walker.Radius = .3f;
        });
        SetVoice(dog);
        dog.eatingParticles = dog.Object.AddCrumbs();
        return dog;
    }

    static void SetVoice(KitchenDog dog)
    {
        dog.whineClips = GetClipVariants("pug_whine");
        dog.barkClips = GetClipVariants("pug_bark");
        dog.gruntClips = GetClipVariants("pug_sniff");
        dog.munchClips = GetClipVariants("munch");
    }
}
