using Mobbi.Tottle;

namespace Toybox.Toys.People;

/// <summary>
/// Plays a figure's sounds in its own voice. The animator state selects the sounds, so they play with the animation whichever code starts
/// it. Off-screen figures are silent.
/// </summary>
public sealed class FigureSounds : Component, IClipEventListener
{
    const string Footstep = "sfx_rem_mobbi_footstep";

    // Volume of the figures' voices. It is reduced because several figures often hop around and speak at the same time.
    const float VoiceVolume = .8f;
    const float NoiseVolume = .7f;
    const float PawVolume = .4f;
    const float PawPitch = 1.4f;

    Voice voice = null!;
    MobbiTottle figure = null!;
    Animator animator = null!;
    Renderer body = null!;
    PlayingSound? lastUtterance;

    /// <summary>Sound playback for the current animator state, or null if the state is silent.</summary>
    FigureSoundRun? run;

    /// <summary>Speaks an utterance in the figure's voice. Does nothing if the figure is off-screen or already saying it.</summary>
    /// <param name="utterance">Name of the utterance, such as "laugh". See <see cref="Voice.GetSoundName"/>.</param>
    public void PlayUtterance(string utterance)
    {
        if (!body.IsVisible) return;
        string soundName = voice.GetSoundName(utterance);
        if (!IsAlreadySaying(soundName)) lastUtterance = Sound.Play(soundName, Transform, VoiceVolume, voice.Pitch);
    }

    // Returns whether the figure is already saying the same. Figures that speak in unison share one sound, which follows the first of them.
    bool IsAlreadySaying(string soundName) =>
        lastUtterance is { IsPlaying: true, IsAudible: true } && lastUtterance.FollowTarget == Transform && lastUtterance.Name == soundName;

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name != FigureClips.Step || !body.IsVisible) return;
        if (voice.IsAnimal) Sound.Play(Footstep, Transform, PawVolume, PawPitch);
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
        if (run is null) return;
        bool hasStateEnded = animator.CurrentState() != run.State && !animator.IsInTransition();
        if (hasStateEnded) EndRun(run);
        else PlayDueCues(run);
    }

    void OnStateEntered(AnimatorState state)
    {
        if (FigureSoundScript.Find(state.Name) is not { } script) return;
        if (!script.NeedsDragging || figure.IsDragging) run = new(script, state);
    }

    void EndRun(FigureSoundRun endedRun)
    {
        if (endedRun.Script.EndNoise is { } noise && body.IsVisible) Sound.Play(noise, Transform, NoiseVolume / 2);
        run = null;
    }

    void PlayDueCues(FigureSoundRun currentRun)
    {
        while (currentRun.TakeDueCue() is { } cue) Play(cue);
        currentRun.Advance(Time.Delta);
    }

    void Play(FigureSoundScript.Cue cue)
    {
        if (cue.IsUtterance) PlayUtterance(cue.Sound);
        else if (body.IsVisible) Sound.Play(cue.Sound, Transform, NoiseVolume);
    }
}
