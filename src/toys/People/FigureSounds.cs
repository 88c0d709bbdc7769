using Mobbi.Tottle;

namespace Toybox.Toys.People;

/// <summary>
/// Lets a small figure be heard with all that it does, in its own voice. It goes by the movements, so whatever state plays one has its
/// sound. A figure that nobody sees is silent.
/// </summary>
public sealed class FigureSounds : Component, IClipEventListener
{
    const string Footstep = "sfx_rem_mobbi_footstep";
    const string Jump = "sfx_rem_jump";
    const string Drop = "sfx_rem_mobbi_drop_character";
    const string Munch = "vo_character_munch_short";
    const string Sip = "vo_character_drink_sip";
    const string Gulp = "vo_character_drink_gulpping";
    const string Fart = "vo_character_farts";

    // Figures come in groups, and hop about a good deal.
    const float VoiceVolume = .8f;
    const float NoiseVolume = .7f;

    /// <summary>Something to say, or the name of a noise that is the same for all, so many seconds into a movement.</summary>
    readonly record struct Cue(float Seconds, string? Utterance = null, string? Noise = null);

    /// <param name="Interval">Seconds after which it all comes again.</param>
    sealed record Script(Cue[] Cues, float Interval = float.PositiveInfinity);

    static readonly Script wave = Says("wave");
    static readonly Script laugh = Says("laugh");
    static readonly Script cheer = Says("celebrate");
    static readonly Script fret = Says("uh_oh");
    static readonly Script lifted = Says("wooo");
    static readonly Script jump = new([new(.1f, Noise: Jump)]);
    static readonly Script meal = new([new(.35f, Noise: Munch), new(1.15f, Noise: Munch), new(1.6f, "yum_yum")]);

    static readonly Dictionary<string, Script> scripts = new()
    {
        ["Waving"] = wave, ["Sitting-Waving"] = wave,
        ["Laughing"] = laugh, ["Sitting-Laughing"] = laugh, ["Sitting-LaughCelebrating-Train"] = Says("laugh_long"),
        ["Celebrating"] = cheer, ["Sitting-Celebrating"] = cheer, ["Sitting-Celebrating-Train"] = Says("weee"), ["Spinning"] = Says("weee"),
        ["Fretting"] = fret, ["Sitting-Fretting"] = fret, ["Sitting-Fretting-Train"] = Says("gasp"), ["Freaking"] = Says("freak_out"),
        ["Hanging"] = lifted, ["Hanging-Holding"] = lifted,
        ["Jumping"] = jump, ["Hopping"] = jump,
        ["Landing"] = new([new(0, Noise: Drop), new(.06f, "impact")]),
        ["Happy"] = laugh, ["Catching"] = new([new(.35f, "effort")]), ["Climbing"] = Says("effort"),
        ["PickingUp"] = new([new(.3f, "effort")]),
        ["Farting"] = new([new(0, "effort"), new(.6f, Noise: Fart)]),
        ["Eating"] = meal, ["Sitting-Eating"] = meal,
        ["Sitting-Drinking"] = new([new(.3f, Noise: Sip), new(.85f, Noise: Gulp), new(1.55f, "drink_ah")]),
        ["FallingAsleep"] = new([new(.2f, "yawn")]),
        ["Sleeping"] = new([new(0, "snore")], Interval: BedtimeClips.Sleeping.Length),
        ["WakingUp"] = Says("startled"),
        ["Need-To-Pee"] = new([new(1, "needs_to_pee")], Interval: 12),
    };

    Voice voice = null!;
    MobbiTottle figure = null!;
    Animator animator = null!;
    Renderer body = null!;
    AnimatorState? movement;
    Script? script;
    PlayingSound? saying;
    float seconds;
    int next;

    /// <summary>What it is still saying is not begun again.</summary>
    /// <param name="what">See <see cref="Voice.SoundFor"/>.</param>
    public void Say(string what)
    {
        if (!body.IsVisible) return;
        string name = voice.SoundFor(what);
        // Those who begin the same together share one sound, and it belongs to the first.
        if (saying is { IsPlaying: true, IsAudible: true } && saying.FollowTarget == Transform && saying.Name == name) return;
        saying = Sound.Play(name, Transform, VoiceVolume, voice.Pitch);
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name != FigureClips.Step || !body.IsVisible) return;
        if (voice.IsAnimal) Sound.Play(Footstep, Transform, volume: .4f, pitch: 1.4f);
        else Sound.Play(Footstep, Transform, pitch: voice.Pitch);
    }

    protected override void OnCreated() =>
        (voice, figure, animator, body) =
        (this.Require<ProceduralAnimation>().Voice!, this.Require<MobbiTottle>(), this.Require<Animator>(),
            this.Require<RiggedModelRenderer>());

    protected override void OnEnabled() => animator.StateEntered += Begin;

    protected override void OnDisabled() => animator.StateEntered -= Begin;

    protected override void OnLateUpdate()
    {
        if (script is null) return;
        if (animator.State() != movement && !animator.IsInTransition())
        {
            // Whoever lands on their feet, or on a seat, does it softly.
            if (script == jump && body.IsVisible) Sound.Play(Drop, Transform, NoiseVolume / 2);
            script = null;
            return;
        }
        for (; next < script.Cues.Length && script.Cues[next].Seconds <= seconds; next++) Play(script.Cues[next]);
        if ((seconds += Time.Delta) >= script.Interval)
        {
            seconds = 0;
            next = 0;
        }
    }

    void Begin(AnimatorState state)
    {
        // It also hangs in the air without a finger, under balloons.
        if (scripts.TryGetValue(state.Name, out var found) && (found != lifted || figure.IsDragging))
        {
            movement = state;
            script = found;
            seconds = 0;
            next = 0;
        }
    }

    void Play(Cue cue)
    {
        if (cue.Utterance is { } what) Say(what);
        else if (body.IsVisible) Sound.Play(cue.Noise!, Transform, NoiseVolume);
    }

    static Script Says(string what) => new([new(0, what)]);
}
