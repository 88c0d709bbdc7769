namespace Toybox.Toys.People;

/// <summary>Sequence of sounds that accompanies an animation of a figure.</summary>
/// <param name="Interval">Interval at which the sequence repeats, in seconds. Infinite to play it once.</param>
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

    // Sounds of a dragged figure. A figure that hangs from a balloon is in the same animator state, but stays silent.
    static readonly FigureSoundScript lifted = Say("wooo") with { NeedsDragging = true };

    // Sounds of a jump, at the end of which the figure lands softly on its feet or on a seat.
    static readonly FigureSoundScript jump = new([Cue.Play(.1f, Jump)]) { EndNoise = Drop };

    static readonly FigureSoundScript meal = new([Cue.Play(.35f, Munch), Cue.Play(1.15f, Munch), Cue.Say(1.6f, "yum_yum")]);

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
        ["Landing"] = new([Cue.Play(0, Drop), Cue.Say(.06f, "impact")]),
        ["Happy"] = laugh,
        ["Catching"] = new([Cue.Say(.35f, "effort")]),
        ["Climbing"] = Say("effort"),
        ["PickingUp"] = new([Cue.Say(.3f, "effort")]),
        ["Farting"] = new([Cue.Say(0, "effort"), Cue.Play(.6f, Fart)]),
        ["Eating"] = meal,
        ["Sitting-Eating"] = meal,
        ["Sitting-Drinking"] = new([Cue.Play(.3f, Sip), Cue.Play(.85f, Gulp), Cue.Say(1.55f, "drink_ah")]),
        ["FallingAsleep"] = new([Cue.Say(.2f, "yawn")]),
        ["Sleeping"] = new([Cue.Say(0, "snore")], Interval: BedtimeClips.Sleeping.Length),
        ["WakingUp"] = Say("startled"),
        ["Need-To-Pee"] = new([Cue.Say(1, "needs_to_pee")], Interval: 12),
    };

    /// <summary>Name of the soft sound to play when the animator leaves the state, or null for none.</summary>
    public string? EndNoise { get; init; }

    /// <summary>Whether to play the sounds only while the player is dragging the figure.</summary>
    public bool NeedsDragging { get; init; }

    /// <summary>Returns the sound script for an animator state, or null if the state is silent.</summary>
    public static FigureSoundScript? Find(string stateName) => scripts.GetValueOrDefault(stateName);

    static FigureSoundScript Say(string utterance) => new([Cue.Say(0, utterance)]);

    /// <summary>Sound cue at a time within the animation.</summary>
    /// <param name="Sound">Name of the sound, or of the utterance. See <see cref="Voice.GetSoundName"/>.</param>
    /// <param name="IsUtterance">Whether the figure speaks in its own voice. Otherwise, the sound is the same for all figures.</param>
    public readonly record struct Cue(float Seconds, string Sound, bool IsUtterance)
    {
        public static Cue Say(float seconds, string utterance) => new(seconds, utterance, IsUtterance: true);

        public static Cue Play(float seconds, string noise) => new(seconds, noise, IsUtterance: false);
    }
}
