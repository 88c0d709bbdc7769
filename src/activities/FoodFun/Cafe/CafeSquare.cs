namespace Mobbi.FoodFun;

/// <summary>Creates the cobbled square in front of the café at dusk, with fairy lights, a lamp post, the moon and a cat.</summary>
static class CafeSquare
{
    /// <summary>Sets up the evening lighting, and adds the square with its props.</summary>
    public static void AddTo(CafeScene scene)
    {
        var lamplight = LightingPresets.RoomByLamp.WithSky(LightingPresets.BlueHour);
        scene.LightingZone.Lighting = LightingPresets.BlueHour.Mix(lamplight, .4f);
        scene.Add(new StreetBackdrop { SquarePaving = Pattern.Cobbles(new(0xA89CB0)), KerbZ = 19, HousesZ = 22 });
        scene.Add(Toy.FairyLights(width: 14), new(5.05f, 3.5f, 2.7f));
        scene.Add(Toy.LampPost(), new(8.55f, 0, 2.7f), scale: 1.3f).AddTapResponse(sound: "sfx_bell");
        scene.Add(Toy.Moon(), new(5.2f, 4.5f, 13), scale: .8f).AddTapResponse(sound: "sfx_twinkle");
        Vector3 tubPosition = new(-5.7f, 0, .9f);
        scene.Add(Toy.FlowerTub(), tubPosition).AddTapResponse(sound: "sfx_leaves_rustle");
        scene.AddObstacle(tubPosition, new(.8f)).IsRound = true;
        scene.Add(Toy.Animal("cat"), new(.4f, 3.4f, 2.4f), yaw: 200, scale: .8f).AddTapResponse(sound: "vo_cat");
    }
}
