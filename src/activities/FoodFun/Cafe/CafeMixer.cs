namespace Mobbi.FoodFun;

/// <summary>Creates the mixer in the café kitchen.</summary>
static class CafeMixer
{
    /// <summary>Adds the mixer with its lid, its sound and a place for the pot.</summary>
    public static Mixer AddTo(CafeScene scene, Vector3 position)
    {
        var mixer = scene.Add(CafeModels.Mixer, position).Add<Mixer>();
        AddHead(mixer);
        LeavePotTouchable(mixer.Require<BoxCollider>());
        mixer.ItemRef = mixer.Object.AddChild("Bowl position", new(.1f, 1.2f, 0)).Transform;
        mixer.FloorMark = scene.AddMarker("Mixer position", position + new Vector3(1.05f, 0, -.35f), yaw: 245);
        mixer.loopAudioSource = mixer.Object.Add<SoundSource>();
        mixer.loopAudioSource.Clip = Sound.GetClip("mixer_loop");
        mixer.loopAudioSource.Loops = true;
        mixer.splatsParticles = AddSplashes(scene, mixer);
        scene.AddObstacle(position.Add(x: -.1f, z: .2f), new(1.35f, 1.3f));
        return mixer;
    }

    static void AddHead(Mixer mixer)
    {
        var head = mixer.Object.AddChild("Head", CafeModels.MixerHinge);
        head.AddRenderer(CafeModels.MixerHead);
        head.WithBoxCollider(new(2.2f, .9f, 1), new(.7f, .1f, 0));
        mixer.whisk = head.AddChild("Whisk", new(1.15f, -.25f, 0), scale: .42f).AddRenderer(FoodModels.Whisk).Transform;
        mixer.SetDoor(head, openAngles: new(0, 0, 70), openSound: "mixer_off", closeSound: "mixer_on");
    }

    /// <summary>Limits the mixer's collider to its base and column, so that the pot in front can be touched.</summary>
    static void LeavePotTouchable(BoxCollider collider)
    {
        collider.Centre = new(-.2f, 1.7f, .6f);
        collider.Size = new(2.7f, 3.4f, .5f);
    }

    /// <summary>Adds the batter splashes that the mixer emits while running.</summary>
    static ParticleSystem AddSplashes(CafeScene scene, Mixer mixer)
    {
        var splashes = scene.Add(ParticleEffect.Splash, new(.1f, 2, 0), parent: mixer.Transform).Require<ParticleSystem>();
        splashes.Bursts.Clear();
        splashes.StartColourChoices = [];
        splashes.PlaysOnStart = true;
        splashes.Loops = true;
        return splashes;
    }
}
