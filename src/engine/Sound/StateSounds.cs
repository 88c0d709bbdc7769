namespace Toybox;

/// <summary>
/// Component that plays sounds for the states of the <see cref="Animator"/> on the same object: when a state begins, while it lasts, and
/// when it ends.
/// </summary>
public class StateSounds : Component
{
    /// <summary>
    /// Names of the sounds to play when an animator state is entered, while it lasts (looped), and when it is exited. Null for no sound.
    /// </summary>
    readonly record struct SoundNames(string? Enter, string? During, string? Exit);

    /// <summary>Sounds by the name of the animator state.</summary>
    readonly Dictionary<string, SoundNames> sounds = [];

    Animator? animator;

    internal override bool ReceivesUpdates => false;

    /// <summary>Whether sounds can currently be played. Checked before each sound.</summary>
    protected virtual bool CanPlay => true;

    /// <summary>Sets the sounds for an animator state. Returns this component, so that calls can be chained.</summary>
    public StateSounds SetStateSounds(string state, string? enter = null, string? during = null, string? exit = null)
    {
        sounds[state] = new(enter, during, exit);
        return this;
    }

    protected override void OnEnabled()
    {
        animator = this.Get<Animator>();
        if (animator is null) return;
        animator.StateEntered += OnStateEntered;
        animator.StateUpdated += OnStateUpdated;
        animator.StateExited += OnStateExited;
    }

    protected override void OnDisabled()
    {
        if (animator is null) return;
        animator.StateEntered -= OnStateEntered;
        animator.StateUpdated -= OnStateUpdated;
        animator.StateExited -= OnStateExited;
        foreach (var (_, during, _) in sounds.Values)
            if (during is not null) Sound.Stop(during, Transform);
    }

    void OnStateEntered(AnimatorState state)
    {
        if (GetSounds(state).Enter is { } enter && CanPlay) Sound.Play(enter, Transform);
    }

    // Checked every frame, because the object may be shown or hidden during the state.
    void OnStateUpdated(AnimatorState state)
    {
        if (GetSounds(state).During is not { } during) return;
        bool isPlaying = Sound.IsPlaying(during, Transform);
        bool canPlay = CanPlay;
        if (canPlay && !isPlaying) Sound.Play(during, Transform);
        else if (!canPlay && isPlaying) Sound.Stop(during, Transform);
    }

    void OnStateExited(AnimatorState state)
    {
        var (_, during, exit) = GetSounds(state);
        if (during is not null) Sound.Stop(during, Transform);
        if (exit is not null && CanPlay) Sound.Play(exit, Transform);
    }

    SoundNames GetSounds(AnimatorState state) => sounds.GetValueOrDefault(state.Name);
}
