using Mobbi.Tottle;

namespace Toybox.Toys.People;

/// <summary>
/// Plays the sounds of a small figure in its own voice. The state of the animator selects the sounds, so each animation has its sounds no
/// matter which code starts it. Figures off the screen are silent.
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

    // Volume of the figures' voices. It is reduced because several figures often hop around and speak at the same time.
    const float VoiceVolume = .8f;
    const float NoiseVolume = .7f;

    /// <summary>
    /// Sound at a time within an animation clip: either an utterance in the figure's voice, or a noise that is the same for all figures.
    /// </summary>
    readonly record struct Cue(float Seconds, string? Utterance = null, string? Noise = null);

    /// <summary>Sounds that belong to an animation clip.</summary>
    /// <param name="Interval">Interval at which the cues repeat, in seconds. Infinite for no repetition.</param>
    sealed record Script(Cue[] Cues, float Interval = float.PositiveInfinity);

    static readonly Script wave = CreateScript("wave");
    static readonly Script laugh = CreateScript("laugh");
    static readonly Script cheer = CreateScript("celebrate");
    static readonly Script fret = CreateScript("uh_oh");
    static readonly Script lifted = CreateScript("wooo");
    static readonly Script jump = new([new(.1f, Noise: Jump)]);
    static readonly Script meal = new([new(.35f, Noise: Munch), new(1.15f, Noise: Munch), new(1.6f, Utterance: "yum_yum")]);

    static readonly Dictionary<string, Script> scripts = new()
    {
        ["Waving"] = wave,
        ["Sitting-Waving"] = wave,
        ["Laughing"] = laugh,
        ["Sitting-Laughing"] = laugh,
        ["Sitting-LaughCelebrating-Train"] = CreateScript("laugh_long"),
        ["Celebrating"] = cheer,
        ["Sitting-Celebrating"] = cheer,
        ["Sitting-Celebrating-Train"] = CreateScript("weee"),
        ["Spinning"] = CreateScript("weee"),
        ["Fretting"] = fret,
        ["Sitting-Fretting"] = fret,
        ["Sitting-Fretting-Train"] = CreateScript("gasp"),
        ["Freaking"] = CreateScript("freak_out"),
        ["Hanging"] = lifted,
        ["Hanging-Holding"] = lifted,
        ["Jumping"] = jump,
        ["Hopping"] = jump,
        ["Landing"] = new([new(0, Noise: Drop), new(.06f, Utterance: "impact")]),
        ["Happy"] = laugh,
        ["Catching"] = new([new(.35f, Utterance: "effort")]),
        ["Climbing"] = CreateScript("effort"),
        ["PickingUp"] = new([new(.3f, Utterance: "effort")]),
        ["Farting"] = new([new(0, Utterance: "effort"), new(.6f, Noise: Fart)]),
        ["Eating"] = meal,
        ["Sitting-Eating"] = meal,
        ["Sitting-Drinking"] = new([new(.3f, Noise: Sip), new(.85f, Noise: Gulp), new(1.55f, Utterance: "drink_ah")]),
        ["FallingAsleep"] = new([new(.2f, Utterance: "yawn")]),
        ["Sleeping"] = new([new(0, Utterance: "snore")], Interval: BedtimeClips.Sleeping.Length),
        ["WakingUp"] = CreateScript("startled"),
        ["Need-To-Pee"] = new([new(1, Utterance: "needs_to_pee")], Interval: 12),
    };

    Voice voice = null!;
    MobbiTottle figure = null!;
    Animator animator = null!;
    Renderer body = null!;
    AnimatorState? scriptState;
    Script? script;
    PlayingSound? utterance;
    float elapsed;
    int nextCue;

    /// <summary>Plays an utterance in the figure's voice. Has no effect if the figure is already saying the same.</summary>
    /// <param name="utteranceName">Utterance, such as "laugh". See <see cref="Voice.GetSoundName"/>.</param>
    public void PlayUtterance(string utteranceName)
    {
        if (!body.IsVisible) return;
        string name = voice.GetSoundName(utteranceName);
        // Figures that start the same utterance at the same time share one sound, which comes from the first figure.
        if (utterance is { IsPlaying: true, IsAudible: true } && utterance.FollowTarget == Transform && utterance.Name == name) return;
        utterance = Sound.Play(name, Transform, VoiceVolume, voice.Pitch);
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name != FigureClips.Step || !body.IsVisible) return;
        if (voice.IsAnimal) Sound.Play(Footstep, Transform, volume: .4f, pitch: 1.4f);
        else Sound.Play(Footstep, Transform, pitch: voice.Pitch);
    }

    protected override void OnCreated()
    {
        voice = this.Require<ProceduralAnimation>().Voice!;
        figure = this.Require<MobbiTottle>();
        animator = this.Require<Animator>();
        body = this.Require<RiggedModelRenderer>();
    }

    protected override void OnEnabled() => animator.StateEntered += OnStateEntered;

    protected override void OnDisabled() => animator.StateEntered -= OnStateEntered;

    protected override void OnLateUpdate()
    {
        if (script is null) return;
        if (animator.CurrentState() != scriptState && !animator.IsInTransition())
        {
            // At the end of a jump, a figure lands softly on its feet or on a seat.
            if (script == jump && body.IsVisible) Sound.Play(Drop, Transform, NoiseVolume / 2);
            script = null;
            return;
        }
        for (; nextCue < script.Cues.Length && script.Cues[nextCue].Seconds <= elapsed; nextCue++) Play(script.Cues[nextCue]);
        elapsed += Time.Delta;
        if (elapsed >= script.Interval) Restart();
    }

    void OnStateEntered(AnimatorState state)
    {
        if (!scripts.TryGetValue(state.Name, out var newScript)) return;
        // A figure that hangs from a balloon is in the same animator state as a dragged figure, but stays silent.
        if (newScript == lifted && !figure.IsDragging) return;
        scriptState = state;
        script = newScript;
        Restart();
    }

    void Restart()
    {
        elapsed = 0;
        nextCue = 0;
    }

    void Play(Cue cue)
    {
        if (cue.Utterance is { } name) PlayUtterance(name);
        else if (body.IsVisible) Sound.Play(cue.Noise!, Transform, NoiseVolume);
    }

    static Script CreateScript(string utterance) => new([new(0, utterance)]);
}
