using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>What happens between the stations when the train passes. It is put up after the first picture: none of it is in that.</summary>
public sealed class Wayside : Component
{
    /// <summary>The stretches with something in their middle.</summary>
    public const int Chickens = 6, FarmCrossing = 7, Bridge = 9, Forest = 14, Tunnel = 16, Gulls = 22, BeachCrossing = 24, Mud = 26;

    static readonly (string Name, int Stretch, Action<WaysideGround> Furnish)[] places =
    [
        ("Chicken yard", Chickens, ChickenYard.Furnish), ("Farm crossing", FarmCrossing, LevelCrossing.AtTheFarm),
        ("Footbridge", Bridge, Footbridge.Furnish), ("Glade", Forest, Glade.Furnish), ("Tunnel", Tunnel, CrystalTunnel.Furnish),
        ("Gull beach", Gulls, GullBeach.Furnish), ("Beach crossing", BeachCrossing, LevelCrossing.AtTheBeach),
        ("Wallow", Mud, Wallow.Furnish),
    ];

    public static bool IsAt(int stretch) => Array.Exists(places, place => place.Stretch == stretch);

    protected override void OnStarted() => Run(PutUp());

    IEnumerator<Wait> PutUp()
    {
        foreach (var (i, (name, stretch, furnish)) in places.Index())
        {
            // A few in each frame: no picture waits long.
            if (i % 2 == 0) yield return Wait.Frame;
            furnish(At(name, stretch));
        }
        // A station is heard before it is seen.
        At("Loudspeaker", Railway.MakeYourTrain).Trigger(radius: 30, sound: SFX.tsg_brick_station_tannoy);
        At("Loudspeaker", Railway.StationStop).Trigger(radius: 30, sound: SFX.tsg_station_tannoy);
        At("Loudspeaker", Railway.RailStation).Trigger(radius: 30, sound: SFX.tsg_station_tannoy);
        At("Rail joints", FarmCrossing).Trigger(radius: 2, sound: SFX.tsg_brick_traintracks);
        At("Rail joints", BeachCrossing).Trigger(radius: 2, sound: SFX.tsg_brick_traintracks);
        At("View", 2).Trigger(sound: SFX.tsg_train_choochoo, riders: TottleAnimations.Wave_Default);
        At("View", 10).Trigger(riders: TottleAnimations.Celebrate_Default);
        At("View", 18).Trigger(sound: SFX.character_amazed, riders: TottleAnimations.Celebrate_Train);
        At("View", 30).Trigger(riders: TottleAnimations.Laugh_Train);
    }

    WaysideGround At(string name, int stretch) => new(Object.Scene, name, stretch);
}
