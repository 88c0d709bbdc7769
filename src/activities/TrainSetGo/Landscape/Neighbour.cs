namespace Mobbi.TrainSetGo;

/// <summary>
/// Somebody or something at home beside the line. It answers fingers in its own voice, and greets the train as it comes by: people wave,
/// animals hop.
/// </summary>
public sealed class Neighbour : Component
{
    // Far enough to be seen at it from the fastest train.
    const float GreetingDistance = 13;

    // By a word of the toy's name.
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

    public static string VoiceOf(Toy toy)
    {
        if (toy.Voice is { } voice) return voice.SoundFor("wave");
        string[] words = toy.Name.ToLowerInvariant().Split(' ');
        return Array.Find(sounds, row => row.Words.ContainsAny(words)).Sound ?? "sfx_boing_small";
    }

    /// <summary>Lets an object that was made of a toy live here.</summary>
    public static SceneObject AddTo(SceneObject sceneObject, Toy toy)
    {
        sceneObject.WithTapResponse(VoiceOf(toy));
        if (toy.HasProceduralAnimation) sceneObject.Add<Neighbour>();
        // Carousels turn and diggers dig all day.
        else if (sceneObject.Get<Animator>() is { } works && works.HasParameter("IsWorking")) works.SetBool("IsWorking", true);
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
