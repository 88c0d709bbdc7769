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
        Object.Scene.Add<ScreenSplatEffect_TSG>(name: "Mud on the lens");
        Announce(Railway.MakeYourTrain, SFX.tsg_brick_station_tannoy);
        Announce(Railway.StationStop, SFX.tsg_station_tannoy);
        Announce(Railway.RailStation, SFX.tsg_station_tannoy);
        foreach (int crossing in (int[])[FarmCrossing, BeachCrossing])
            At("Rail joints", crossing).Trigger(radius: 2).Sounds(SFX.tsg_brick_traintracks);
        OnTheWay(2, TottleAnimations.Wave_Default).Sounds(SFX.tsg_train_choochoo);
        OnTheWay(10, TottleAnimations.Celebrate_Default);
        OnTheWay(18, TottleAnimations.Celebrate_Train).Sounds(SFX.character_amazed);
        OnTheWay(30, TottleAnimations.Laugh_Train);
    }

    WaysideGround At(string name, int stretch) => new(Object.Scene, name, stretch);

    // A station is heard before it is seen.
    void Announce(int station, string sound) => At("Loudspeaker", station).Trigger(radius: 30).Sounds(sound);

    IncidentalTrigger_TSG OnTheWay(int stretch, TottleAnimations reaction) => At("View", stretch).Trigger().Riders(reaction);
}
