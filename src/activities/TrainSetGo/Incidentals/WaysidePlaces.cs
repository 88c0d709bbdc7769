using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Adds the places between the stations that react to the passing train. They are added after the first frame, because none of them is
/// visible at the start.
/// </summary>
public sealed class WaysidePlaces : Component
{
    /// <summary>Index of the railway section with the chicken run.</summary>
    public const int ChickenYardSection = 6;

    /// <summary>Index of the railway section with the level crossing at the farm.</summary>
    public const int FarmCrossingSection = 7;

    /// <summary>Index of the railway section with the footbridge.</summary>
    public const int FootbridgeSection = 9;

    /// <summary>Index of the railway section with the forest clearing.</summary>
    public const int ForestSection = 14;

    /// <summary>Index of the railway section with the tunnel.</summary>
    public const int TunnelSection = 16;

    /// <summary>Index of the railway section with the gulls on the beach.</summary>
    public const int GullBeachSection = 22;

    /// <summary>Index of the railway section with the level crossing at the beach.</summary>
    public const int BeachCrossingSection = 24;

    /// <summary>Index of the railway section with the muddy track.</summary>
    public const int MudSection = 26;

    // Indices of the railway sections with views to which the riders react.
    const int VillageViewSection = 2;
    const int TulipViewSection = 10;
    const int MountainViewSection = 18;
    const int FunfairViewSection = 30;

    static readonly (string Name, int Section, Action<WaysideGround> Build)[] places =
    [
        ("Chicken yard", ChickenYardSection, ChickenYard.Build),
        ("Farm crossing", FarmCrossingSection, LevelCrossing.BuildFarmCrossing),
        ("Footbridge", FootbridgeSection, Footbridge.Build),
        ("Glade", ForestSection, Glade.Build),
        ("Tunnel", TunnelSection, CrystalTunnel.Build),
        ("Gull beach", GullBeachSection, GullBeach.Build),
        ("Beach crossing", BeachCrossingSection, LevelCrossing.BuildBeachCrossing),
        ("Wallow", MudSection, MudWallow.Build),
    ];

    protected override void OnStarted() => RunCoroutine(BuildPlaces());

    IEnumerator<Wait> BuildPlaces()
    {
        foreach (var (i, place) in places.Index())
        {
            // Builds two places per frame, to avoid a long frame.
            if (i % 2 == 0) yield return Wait.NextFrame;
            place.Build(CreateGround(place.Name, place.Section));
        }
        AddLoudspeakers();
        AddRideTriggers();
    }

    WaysideGround CreateGround(string name, int section) => new(Object.Scene, name, section);

    // Adds triggers for the loudspeaker announcements of the stations. They are wide, so that an announcement is heard before its station
    // is visible.
    void AddLoudspeakers()
    {
        CreateGround("Loudspeaker", Railway.MakeYourTrainSection).AddTrigger(radius: 30, sound: SFX.tsg_brick_station_tannoy);
        CreateGround("Loudspeaker", Railway.StationStopSection).AddTrigger(radius: 30, sound: SFX.tsg_station_tannoy);
        CreateGround("Loudspeaker", Railway.RailStationSection).AddTrigger(radius: 30, sound: SFX.tsg_station_tannoy);
    }

    // Adds triggers for the sound of the rail joints, and for places at which riders react to the landscape.
    void AddRideTriggers()
    {
        CreateGround("Rail joints", FarmCrossingSection).AddTrigger(radius: 2, sound: SFX.tsg_brick_traintracks);
        CreateGround("Rail joints", BeachCrossingSection).AddTrigger(radius: 2, sound: SFX.tsg_brick_traintracks);
        CreateGround("View", VillageViewSection).AddTrigger(sound: SFX.tsg_train_choochoo, riderAnimation: TottleAnimations.Wave_Default);
        CreateGround("View", TulipViewSection).AddTrigger(riderAnimation: TottleAnimations.Celebrate_Default);
        CreateGround("View", MountainViewSection).AddTrigger(sound: SFX.character_amazed, riderAnimation: TottleAnimations.Celebrate_Train);
        CreateGround("View", FunfairViewSection).AddTrigger(riderAnimation: TottleAnimations.Laugh_Train);
    }

    public static bool HasPlaceInSection(int section) => Array.Exists(places, place => place.Section == section);
}
