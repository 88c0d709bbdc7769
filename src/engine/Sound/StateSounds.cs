namespace Toybox;

/// <summary>
/// Plays sounds for the states of the <see cref="Animator"/> on the same object: on entry, during the state, and on exit.
/// </summary>
public class StateSounds : Component
{
    /// <summary>Names of the sounds for an animator state: on entry, looped during the state, and on exit. Null for no sound.</summary>
    readonly record struct SoundNames(string? Enter, string? During, string? Exit);

    /// <summary>Sound names by animator state name.</summary>
    readonly Dictionary<string, SoundNames> sounds = [];

    Animator? animator;

    internal override bool ReceivesUpdates => false;

    /// <summary>Whether sounds may play now. Checked before each sound.</summary>
    protected virtual bool CanPlay => true;

    /// <summary>Sets the sounds for an animator state. Returns this component for method chaining.</summary>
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
