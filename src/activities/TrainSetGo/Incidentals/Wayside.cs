using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Builds the places between the stations where something happens when the train passes. They are built after the first frame, because none
/// of them is visible at the start.
/// </summary>
public sealed class Wayside : Component
{
    // Indices of the stretches of the line that have a place in their middle.
    public const int Chickens = 6;
    public const int FarmCrossing = 7;
    public const int Bridge = 9;
    public const int Forest = 14;
    public const int Tunnel = 16;
    public const int Gulls = 22;
    public const int BeachCrossing = 24;
    public const int Mud = 26;

    static readonly (string Name, int Stretch, Action<WaysideGround> Furnish)[] places =
    [
        ("Chicken yard", Chickens, ChickenYard.Build), ("Farm crossing", FarmCrossing, LevelCrossing.BuildFarmCrossing),
        ("Footbridge", Bridge, Footbridge.Build), ("Glade", Forest, Glade.Build), ("Tunnel", Tunnel, CrystalTunnel.Build),
        ("Gull beach", Gulls, GullBeach.Build), ("Beach crossing", BeachCrossing, LevelCrossing.BuildBeachCrossing),
        ("Wallow", Mud, Wallow.Build),
    ];

    public static bool HasPlaceAt(int stretch) => Array.Exists(places, place => place.Stretch == stretch);

    protected override void OnStarted() => Run(BuildPlaces());

    IEnumerator<Wait> BuildPlaces()
    {
        foreach (var (i, (name, stretch, furnish)) in places.Index())
        {
            // Builds two places per frame, to avoid a long frame.
            if (i % 2 == 0) yield return Wait.Frame;
            furnish(GroundAt(name, stretch));
        }
        // These triggers are wide, so that a station's announcements are heard before the station is visible.
        GroundAt("Loudspeaker", Railway.MakeYourTrain).Trigger(radius: 30, sound: SFX.tsg_brick_station_tannoy);
        GroundAt("Loudspeaker", Railway.StationStop).Trigger(radius: 30, sound: SFX.tsg_station_tannoy);
        GroundAt("Loudspeaker", Railway.RailStation).Trigger(radius: 30, sound: SFX.tsg_station_tannoy);
        GroundAt("Rail joints", FarmCrossing).Trigger(radius: 2, sound: SFX.tsg_brick_traintracks);
        GroundAt("Rail joints", BeachCrossing).Trigger(radius: 2, sound: SFX.tsg_brick_traintracks);
        GroundAt("View", 2).Trigger(sound: SFX.tsg_train_choochoo, riders: TottleAnimations.Wave_Default);
        GroundAt("View", 10).Trigger(riders: TottleAnimations.Celebrate_Default);
        GroundAt("View", 18).Trigger(sound: SFX.character_amazed, riders: TottleAnimations.Celebrate_Train);
        GroundAt("View", 30).Trigger(riders: TottleAnimations.Laugh_Train);
    }

    WaysideGround GroundAt(string name, int stretch) => new(Object.Scene, name, stretch);
}
