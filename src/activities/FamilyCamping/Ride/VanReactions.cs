using static Mobbi.FamilyCamping.CampingVan;

namespace Mobbi.FamilyCamping;

/// <summary>
/// The van's reactions to taps: a rainbow, a burst of speed and a fart. They play in random order, and none repeats until all three have
/// played.
/// </summary>
sealed class VanReactions(CampingVan van)
{
    /// <summary>Van speed during a burst of speed, in the same units as <see cref="CruisingSpeed"/>.</summary>
    const float SpurtSpeed = 8;

    readonly List<ReactionType> reactionTypes = [ReactionType.RainbowBoost, ReactionType.Accelerate, ReactionType.Fart];
    readonly Queue<ReactionType> queuedReactions = [];

    /// <summary>Reaction that the van is currently playing, or null.</summary>
    public ReactionType? Current { get; private set; }

    /// <summary>Clears the current reaction and reshuffles the queue. Call after stopping the van's coroutines.</summary>
    public void Reset()
    {
        Current = null;
        Shuffle();
    }

    /// <summary>Plays the next reaction from the shuffled queue.</summary>
    public void PlayNext()
    {
        if (queuedReactions.Count == 0) Shuffle();
        van.RunCoroutine(DoReaction(queuedReactions.Dequeue()));
    }

    void Shuffle()
    {
        GameRandom.Shuffle(reactionTypes);
        queuedReactions.Clear();
        reactionTypes.ForEach(queuedReactions.Enqueue);
    }

    IEnumerator<Wait> DoReaction(ReactionType type)
    {
        Current = type;
        yield return Wait.For(Play(type));
        Current = null;
    }

    IEnumerator<Wait> Play(ReactionType type) => type switch
    {
        ReactionType.RainbowBoost => RainbowBoostReaction(),
        ReactionType.Accelerate => AccelerateReaction(),
        _ => FartReaction(),
    };

    IEnumerator<Wait> RainbowBoostReaction()
    {
        Sound.RaiseEvent(AudioId.Rainbow, van.Transform);
        van.rainbowBoost.Play(growSeconds: 1, holdSeconds: 1, shrinkSeconds: 1.4f);
        van.RunCoroutine(van.Crew.DelayedRainbowReactionRoutine());
        yield return Wait.Seconds(3);
    }

    IEnumerator<Wait> AccelerateReaction()
    {
        van.animator.SetTrigger("accelerate");
        van.SetSpeed(SpurtSpeed);
        van.RunCoroutine(van.Crew.DelayedOhReactionRoutine());
        Sound.RaiseEvent(AudioId.Startled, van.Transform);
        yield return Wait.Seconds(1.5f);
        van.SetSpeed(CruisingSpeed);
    }

    IEnumerator<Wait> FartReaction()
    {
        van.RunCoroutine(van.Crew.DelayedGiggleReactionRoutine());
        Sound.RaiseEvent(AudioId.SmokeFart, van.Transform);
        van.fartParticle.Play();
        // The punch moves the van back to where it started, which would stop a van that is still driving in or out.
        if (van.IsCruising) van.Transform.PunchPosition(Vector3.UnitX, seconds: 2, vibrato: 0);
        yield return Wait.Seconds(2);
        van.fartParticle.Stop();
    }
}
