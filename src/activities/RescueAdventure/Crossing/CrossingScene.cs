namespace Mobbi.RescueAdventure;

/// <summary>
/// Pedestrian crossing sub-scene: a seaside street with beach huts, a queue of vehicles, and a police officer with a stop sign.
/// </summary>
sealed class CrossingScene : SubScene
{
    /// <summary>X coordinate of the stop line in front of the pedestrian crossing.</summary>
    const float StopLineX = -2.5f;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 7.9f, -7.3f), new(0, 1.15f, 1.75f));
        SetSoundscape("rescue", ambience: "beach");
        this.AddStreet();
        var game = AddController<StopAndGoController>();
        game.crosswalkPoint = AddMarker("Stop line", new(StopLineX, 0, SeasideStreet.LaneZ));
        game.loopingTrafficAudioSource = game.Object.AddSoundLoop(FindSound("ambience_city_loop"));
        game.policeMan = this.AddPoliceMan();
        game.vehicles = this.AddVehicles();
        game.pedestrianPath = this.AddPedestrians();
        this.AddSeagull();
    }
}
