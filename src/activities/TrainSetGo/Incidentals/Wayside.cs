using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>What happens between the stations when the train passes. It is put up after the first picture: none of it is in that.</summary>
public sealed class Wayside : Component
{
    /// <summary>The stretches with something in their middle.</summary>
    public const int Chickens = 6, FarmCrossing = 7, Bridge = 9, Forest = 14, Tunnel = 16, Gulls = 22, BeachCrossing = 24, Mud = 26;

    public static IReadOnlyList<int> Stretches { get; } = [Chickens, FarmCrossing, Bridge, Forest, Tunnel, Gulls, BeachCrossing, Mud];

    protected override void OnStarted() => Run(PutUp());

    IEnumerator<Wait> PutUp()
    {
        ChickenYard.Furnish(At("Chicken yard", Chickens));
        LevelCrossing.AtTheFarm(At("Farm crossing", FarmCrossing));
        Footbridge.Furnish(At("Footbridge", Bridge));
        yield return Wait.Frame;
        Glade.Furnish(At("Glade", Forest));
        CrystalTunnel.Furnish(At("Tunnel", Tunnel));
        GullBeach.Furnish(At("Gull beach", Gulls));
        yield return Wait.Frame;
        LevelCrossing.AtTheBeach(At("Beach crossing", BeachCrossing));
        Wallow.Furnish(At("Wallow", Mud));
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
