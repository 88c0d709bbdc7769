namespace Mobbi.FireRescue;

/// <summary>Builds the police officer who rides past the fire station on a motorcycle.</summary>
static class PoliceMotorcycle
{
    /// <summary>Adds a police officer who rides past the fire station on a motorcycle now and then.</summary>
    public static void AddMotorcycle(this SubScene scene, WakeUpSceneController firehouse)
    {
        var bike = scene.Add(Toy.Motorbike(Palette.Milk, Palette.Ocean), new(0, 0, -.5f), name: "Police motorcycle");
        bike.AddChild("Headlight", new(0, 2.1f, 2)).Add<Glow>();
        var rider = scene.Add(Toy.Person(Characters.PoliceOfficer), parent: bike.RequireInChildren<SocketMarker>().Transform);
        rider.Require<Animator>().Play(SeatedClips.Steering);
        bike.Add<ScreenCrosser2022>(crosser =>
        {
            crosser.activeSceneCheckObject = firehouse;
            crosser.visibiltyRenderer = bike.GetInChildren<Renderer>();
            crosser.timeToCrossScreen = 7;
            crosser.loopAudio = bike.Add<SoundSource>(static loop =>
            {
                loop.Clip = Sound.GetClip("police_bike_engine_loop");
                loop.Loops = true;
            });
            crosser.oneShotAudio = bike.AddChild("Horn").Add<SoundSource>();
            crosser.tapClips = [Sound.GetClip("police_bike_engine_rev"), Sound.GetClip("firetruck_beep")];
        });
    }
}
