namespace Toybox.Toys.People;

/// <summary>Sequence of sounds that are played with an animation clip of a small figure.</summary>
/// <param name="Interval">Interval at which the sequence repeats, in seconds. Infinite if it is played only once.</param>
sealed record FigureSoundScript(FigureSoundScript.Cue[] Cues, float Interval = float.PositiveInfinity)
{
    const string Jump = "sfx_rem_jump";
    const string Drop = "sfx_rem_mobbi_drop_character";
    const string Munch = "vo_character_munch_short";
    const string Sip = "vo_character_drink_sip";
    const string Gulp = "vo_character_drink_gulpping";
    const string Fart = "vo_character_farts";

    static readonly FigureSoundScript wave = Say("wave");
    static readonly FigureSoundScript laugh = Say("laugh");
    static readonly FigureSoundScript cheer = Say("celebrate");
    static readonly FigureSoundScript fret = Say("uh_oh");

    // A figure that hangs from a balloon is in the same animator state as a dragged figure, but stays silent.
    static readonly FigureSoundScript lifted = Say("wooo") with { NeedsDragging = true };

    // At the end of a jump, a figure lands softly on its feet or on a seat.
    static readonly FigureSoundScript jump = new([new(.1f, Noise: Jump)]) { EndNoise = Drop };

    static readonly FigureSoundScript meal = new([new(.35f, Noise: Munch), new(1.15f, Noise: Munch), new(1.6f, Utterance: "yum_yum")]);

    static readonly Dictionary<string, FigureSoundScript> scripts = new()
    {
        ["Waving"] = wave,
        ["Sitting-Waving"] = wave,
        ["Laughing"] = laugh,
        ["Sitting-Laughing"] = laugh,
        ["Sitting-LaughCelebrating-Train"] = Say("laugh_long"),
        ["Celebrating"] = cheer,
        ["Sitting-Celebrating"] = cheer,
        ["Sitting-Celebrating-Train"] = Say("weee"),
        ["Spinning"] = Say("weee"),
        ["Fretting"] = fret,
        ["Sitting-Fretting"] = fret,
        ["Sitting-Fretting-Train"] = Say("gasp"),
        ["Freaking"] = Say("freak_out"),
        ["Hanging"] = lifted,
        ["Hanging-Holding"] = lifted,
        ["Jumping"] = jump,
        ["Hopping"] = jump,
        ["Landing"] = new([new(0, Noise: Drop), new(.06f, Utterance: "impact")]),
        ["Happy"] = laugh,
        ["Catching"] = new([new(.35f, Utterance: "effort")]),
        ["Climbing"] = Say("effort"),
        ["PickingUp"] = new([new(.3f, Utterance: "effort")]),
        ["Farting"] = new([new(0, Utterance: "effort"), new(.6f, Noise: Fart)]),
        ["Eating"] = meal,
        ["Sitting-Eating"] = meal,
        ["Sitting-Drinking"] = new([new(.3f, Noise: Sip), new(.85f, Noise: Gulp), new(1.55f, Utterance: "drink_ah")]),
        ["FallingAsleep"] = new([new(.2f, Utterance: "yawn")]),
        ["Sleeping"] = new([new(0, Utterance: "snore")], Interval: BedtimeClips.Sleeping.Length),
        ["WakingUp"] = Say("startled"),
        ["Need-To-Pee"] = new([new(1, Utterance: "needs_to_pee")], Interval: 12),
    };

    /// <summary>Name of the soft sound that is played when the animator leaves the state, or null.</summary>
    public string? EndNoise { get; init; }

    /// <summary>Whether the sounds are only played while the player drags the figure.</summary>
    public bool NeedsDragging { get; init; }

    /// <summary>Returns the sounds for an animator state, or null if the state is silent.</summary>
    public static FigureSoundScript? Find(string stateName) => scripts.GetValueOrDefault(stateName);

    static FigureSoundScript Say(string utterance) => new([new(0, utterance)]);

    /// <summary>
    /// Sound at a time within an animation clip: either an utterance in the figure's voice, or a noise that is the same for all figures.
    /// </summary>
    public readonly record struct Cue(float Seconds, string? Utterance = null, string? Noise = null);
}
