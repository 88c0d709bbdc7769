using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Builder for bathroom furniture that characters can use, such as the toilet, and for water taps.</summary>
sealed class BathroomBuilder(HouseRoom scene, BathroomController room)
{
    public HouseRoom Scene => scene;
    public BathroomController Room => room;

    /// <summary>Makes a piece of furniture usable by characters, by adding a component of the given type.</summary>
    /// <param name="travel">Point in front of the furniture, where characters walk to.</param>
    /// <param name="peg">Position of a character using the furniture.</param>
    public T AddSpot<T>(SceneObject sceneObject, Vector3 travel, Vector3 peg, float yaw, bool isSeat = true) where T : BathroomSpot, new()
    {
        var spot = sceneObject.Add<T>();
        spot.room = room;
        spot.TravelPoint = scene.AddMarker("Travel point", travel, yaw: 150);
        spot.JumpPoint = scene.AddMarker("Jump point", travel with { Y = .9f });
        spot.OccupyPeg = scene.AddSnapPeg<BathroomSnapPeg>($"{sceneObject.Name} peg", peg, yaw, isSeat);
        return spot;
    }

    /// <summary>Adds a water tap that the player can turn on and off.</summary>
    /// <param name="fall">Length of the water jet, in units.</param>
    public BathroomFaucet AddFaucet(SceneObject basin, Vector3 position, Colour knob, float fall, float yaw = 0)
    {
        var (tap, jet) = basin.AddTap("Faucet", position, knob, fall, yaw);
        var faucet = tap.Add<BathroomFaucet>();
        faucet.room = room;
        faucet.animator = jet;
        faucet.WaterSplash = tap.AddSplash(new(0, .28f - fall, -.34f), size: .4f);
        faucet.StartFaucetClip = GetClipVariants("tap_on")[0];
        faucet.LoopFaucetClip = GetClip("water_loop");
        faucet.StopFaucetClip = GetClip("tap_off");
        return faucet;
    }
}
