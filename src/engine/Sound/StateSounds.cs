namespace Toybox;

/// <summary>Gives the movements of the animator on its object their sounds: when one begins, while it lasts, and when it ends.</summary>
public class StateSounds : Component
{
    /// <summary>What belongs to a state. The middle one goes on as long as the state does.</summary>
    public readonly record struct Three(string? Enter, string? During, string? Exit);

    public Dictionary<string, Three> sounds = [];

    Animator? animator;

    internal override bool ReceivesUpdates => false;

    /// <summary>Asked before each sound.</summary>
    protected virtual bool CanPlay => true;

    public StateSounds When(string state, string? enter = null, string? during = null, string? exit = null)
    {
        sounds[state] = new(enter, during, exit);
        return this;
    }

    protected override void OnEnabled()
    {
        animator = this.Get<Animator>();
        if (animator is null) return;
        animator.StateEntered += Enter;
        animator.StateUpdated += Go;
        animator.StateExited += Leave;
    }

    protected override void OnDisabled()
    {
        if (animator is null) return;
        animator.StateEntered -= Enter;
        animator.StateUpdated -= Go;
        animator.StateExited -= Leave;
        foreach (var (_, during, _) in sounds.Values)
            if (during is not null) Sound.Stop(during, Transform);
    }

    void Enter(AnimatorState state)
    {
        if (sounds.TryGetValue(state.Name, out var three) && three.Enter is { } enter && CanPlay) Sound.Play(enter, Transform);
    }

    // The object may be shown or hidden in the middle of a movement.
    void Go(AnimatorState state)
    {
        if (!sounds.TryGetValue(state.Name, out var three) || three.During is not { } during) return;
        bool plays = Sound.IsPlaying(during, Transform);
        bool may = CanPlay;
        if (may && !plays) Sound.Play(during, Transform);
        else if (!may && plays) Sound.Stop(during, Transform);
    }

    void Leave(AnimatorState state)
    {
        if (!sounds.TryGetValue(state.Name, out var three)) return;
        if (three.During is { } during) Sound.Stop(during, Transform);
        if (three.Exit is { } exit && CanPlay) Sound.Play(exit, Transform);
    }
}
