namespace Mobbi.TrainSetGo;

/// <summary>
/// A character or an object beside the line. It answers taps with its own sound and greets the passing train: people wave, and animals hop.
/// </summary>
public sealed class Neighbour : Component
{
    // Distance at which the greeting starts, in units. From the fastest train, it can still be seen.
    const float GreetingDistance = 13;

    // Sounds by a word in the name of the toy.
    static readonly (string Sound, string[] Words)[] sounds =
    [
        ("sfx_siren", ["fire", "police", "ambulance", "hospital"]),
        ("sfx_horn", ["car", "taxi", "bus", "van", "tractor", "lorry", "dumper", "digger", "bulldozer", "crane", "ship", "lighthouse"]),
        ("sfx_doorbell", ["house", "hut", "shop", "bakery", "grocer", "office", "school", "kiosk", "bicycle", "scooter"]),
        ("sfx_sand_dust", ["sand"]),
        ("sfx_trumpet", ["castle"]),
        ("sfx_cow", ["barn"]),
        ("sfx_bees", ["hive"]),
        ("sfx_spin", ["windmill", "turbine", "pinwheel", "parasol", "kite", "roundabout"]),
        ("sfx_chimes", ["carousel", "ferris", "teacups"]),
        ("sfx_balloon_squeak", ["balloons"]),
        ("sfx_ball_bounce", ["ball", "football"]),
        ("sfx_crystal_chime", ["crystal"]),
        (Audio_TrainSetGo.SFX.rem_mobbi_rainbow, ["rainbow"]),
        ("sfx_splash", ["pond", "waterfall", "boat", "canoe", "lily", "pool"]),
        (Audio_TrainSetGo.SFX.tsg_puddle_splash, ["puddle"]),
        (Audio_TrainSetGo.SFX.tsg_bucket_ontap, ["bucket"]),
        ("sfx_flower", ["flower", "tulip", "daisy", "daffodil", "bluebell", "lavender", "sunflower", "rose"]),
        ("sfx_mushroom_ontap", ["mushroom"]),
        ("sfx_leaves_rustle", ["tree", "fir", "poplar", "palm", "bush", "grass", "hay", "wheat"]),
        ("sfx_rocks", ["stone", "boulder", "mountain"]),
        ("sfx_wood_knock", ["fence", "log", "stump", "post", "bench", "table", "crate", "bridge"]),
        ("sfx_snow", ["snow", "snowman", "igloo"]),
    ];

    bool isTrainNear;

    /// <summary>Returns the name of the sound that a toy makes when it is tapped.</summary>
    public static string VoiceOf(Toy toy)
    {
        if (toy.Voice is { } voice) return voice.SoundFor("wave");
        string[] words = toy.Name.ToLowerInvariant().Split(' ');
        return Array.Find(sounds, row => row.Words.ContainsAny(words)).Sound ?? "sfx_boing_small";
    }

    /// <summary>Makes an object that was built from a toy react to taps, and to the train if it is a person or an animal.</summary>
    public static SceneObject AddTo(SceneObject sceneObject, Toy toy)
    {
        sceneObject.WithTapResponse(VoiceOf(toy));
        if (toy.HasProceduralAnimation)
        {
            sceneObject.Add<Neighbour>();
            return sceneObject;
        }
        // Carousels, diggers and other machines run all the time.
        if (sceneObject.Get<Animator>() is { } animator && animator.HasParameter("IsWorking")) animator.SetBool("IsWorking", true);
        return sceneObject;
    }

    protected override void OnUpdate()
    {
        bool wasNear = isTrainNear;
        isTrainNear = TrainController_TSG.Instance.OrNull() is { } train
            && MathF.Abs(train.Transform.Position.X - Transform.Position.X) < GreetingDistance;
        if (!isTrainNear || wasNear) return;
        var animator = this.Require<Animator>();
        if (animator.HasParameter("Wave")) animator.SetTrigger("Wave");
        else animator.Play(AnimalClips.Hop);
    }
}
