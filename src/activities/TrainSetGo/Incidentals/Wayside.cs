using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>What happens between the stations when the train passes.</summary>
static class Wayside
{
    /// <summary>The stretches with something in their middle.</summary>
    public const int Chickens = 6, FarmCrossing = 7, Bridge = 9, Forest = 14, Tunnel = 16, Gulls = 22, BeachCrossing = 24, Mud = 26;

    public static IReadOnlyList<int> Stretches { get; } = [Chickens, FarmCrossing, Bridge, Forest, Tunnel, Gulls, BeachCrossing, Mud];

    // A station is heard before it is seen.
    const float Earshot = 30;

    public static void AddIncidentals(this Scene scene)
    {
        ChickenYard.Furnish(At("Chicken yard", Chickens));
        LevelCrossing.AtTheFarm(At("Farm crossing", FarmCrossing));
        Footbridge.Furnish(At("Footbridge", Bridge));
        Glade.Furnish(At("Glade", Forest));
        CrystalTunnel.Furnish(At("Tunnel", Tunnel));
        GullBeach.Furnish(At("Gull beach", Gulls));
        LevelCrossing.AtTheBeach(At("Beach crossing", BeachCrossing));
        Wallow.Furnish(At("Wallow", Mud));
        scene.Add<ScreenSplatEffect_TSG>(name: "Mud on the lens");

        Announce(Railway.MakeYourTrain, SFX.tsg_brick_station_tannoy);
        Announce(Railway.StationStop, SFX.tsg_station_tannoy);
        Announce(Railway.RailStation, SFX.tsg_station_tannoy);

        foreach (int crossing in (int[])[FarmCrossing, BeachCrossing])
            At("Rail joints", crossing).Trigger(radius: 2).Sounds(SFX.tsg_brick_traintracks);

        OnTheWay(2, TottleAnimations.Wave_Default).Sounds(SFX.tsg_train_choochoo);
        OnTheWay(10, TottleAnimations.Celebrate_Default);
        OnTheWay(18, TottleAnimations.Celebrate_Train).Sounds(SFX.character_amazed);
        OnTheWay(30, TottleAnimations.Laugh_Train);

        WaysideGround At(string name, int stretch) => new(scene, name, stretch);

        void Announce(int station, string sound) => At("Loudspeaker", station).Trigger(0, Earshot).Sounds(sound);

        IncidentalTrigger_TSG OnTheWay(int stretch, TottleAnimations reaction) => At("View", stretch).Trigger().Riders(reaction);
    }
}
