using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Glazed door between the dining area and the garden, and the dog who waits behind it.</summary>
static class GardenDoor
{
    public const float X = 8.5f;
    public const float Width = 1.7f;

    /// <summary>Adds the door and the dog. Returns the dog.</summary>
    public static KitchenDog AddTo(KitchenBuilder kitchen, float wallZ)
    {
        var scene = kitchen.Scene;
        var hiddenPoint = scene.AddMarker("In the garden", new(X + 3.8f, 0, 2.8f));
        var dog = scene.AddPugFigure<KitchenDog>(hiddenPoint.Position, yaw: 270);
        dog.room = kitchen.Room;
        dog.zPos = -2.2f;
        dog.refOutsideHidden = hiddenPoint;
        dog.refOutsideBehindDoor = scene.AddMarker("Behind the door", new(X + .1f, 0, wallZ + .75f), yaw: 195);
        dog.door = kitchen.AddSash("Garden door", new(X + Width / 2, 0, wallZ - .12f), Width, height: 2.8f, Palette.Lagoon);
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
