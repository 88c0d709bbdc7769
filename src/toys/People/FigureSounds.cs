using Mobbi.Tottle;

namespace Toybox.Toys.People;

/// <summary>
/// Plays the sounds of a small figure in its own voice. The state of the animator selects the sounds, so each animation has its sounds no
/// matter which code starts it. Figures off the screen are silent.
/// </summary>
public sealed class FigureSounds : Component, IClipEventListener
{
    const string Footstep = "sfx_rem_mobbi_footstep";

    // Volume of the figures' voices. It is reduced because several figures often hop around and speak at the same time.
    const float VoiceVolume = .8f;
    const float NoiseVolume = .7f;

    Voice voice = null!;
    MobbiTottle figure = null!;
    Animator animator = null!;
    Renderer body = null!;
    PlayingSound? utterance;

    /// <summary>Sounds of the animator's current state, or null if the state is silent.</summary>
    FigureSoundRun? run;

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
        if (run is null) return;
        bool hasStateEnded = animator.CurrentState() != run.State && !animator.IsInTransition();
        if (hasStateEnded)
        {
            // At the end of a jump, a figure lands softly on its feet or on a seat.
            if (run.Script == FigureSoundScript.JumpUp && body.IsVisible) Sound.Play(FigureSoundScript.Drop, Transform, NoiseVolume / 2);
            run = null;
            return;
        }
        while (run.TakeDueCue() is { } cue) Play(cue);
        run.Advance(Time.Delta);
    }

    void OnStateEntered(AnimatorState state)
    {
        if (FigureSoundScript.Find(state.Name) is not { } script) return;
        // A figure that hangs from a balloon is in the same animator state as a dragged figure, but stays silent.
        if (script != FigureSoundScript.Lifted || figure.IsDragging) run = new(script, state);
    }

    void Play(FigureSoundScript.Cue cue)
    {
        if (cue.Utterance is { } name) PlayUtterance(name);
        else if (body.IsVisible) Sound.Play(cue.Noise!, Transform, NoiseVolume);
    }
}
