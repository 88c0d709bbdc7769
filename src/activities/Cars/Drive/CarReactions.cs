using static Mobbi.Cars.C_PanVan;

namespace Mobbi.Cars;

/// <summary>
/// Plays the driving car's reactions to taps: a rainbow, a burst of speed or a fart. Each of them occurs once before any is repeated.
/// </summary>
sealed class CarReactions(C_PanVan car)
{
    readonly List<ReactionType> reactionTypes = [ReactionType.RainbowBoost, ReactionType.Accelerate, ReactionType.Fart];
    readonly Queue<ReactionType> queuedReactions = [];

    /// <summary>Reaction that is currently playing, or null.</summary>
    public ReactionType? Current { get; private set; }

    /// <summary>Removes the effects of the current reaction. The car must already have stopped its coroutines.</summary>
    public void Cancel()
    {
        Current = null;
        car.rainbowBoost.Clear();
        car.fartParticle.Stop();
    }

    /// <summary>Queues all reactions in a new random order.</summary>
    public void Shuffle()
    {
        GameRandom.Shuffle(reactionTypes);
        queuedReactions.Clear();
        reactionTypes.ForEach(queuedReactions.Enqueue);
    }

    /// <summary>Coroutine that plays the next reaction until its end.</summary>
    public IEnumerator<Wait> PlayNext()
    {
        if (queuedReactions.Count == 0) Shuffle();
        return Play(queuedReactions.Dequeue());
    }

    IEnumerator<Wait> Play(ReactionType type)
    {
        Current = type;
        yield return Wait.For(ShowReaction(type));
        Current = null;
    }

    IEnumerator<Wait> ShowReaction(ReactionType type) => type switch
    {
        ReactionType.RainbowBoost => BoostWithRainbow(),
        ReactionType.Accelerate => Accelerate(),
        _ => Fart(),
    };

    IEnumerator<Wait> BoostWithRainbow()
    {
        Sound.RaiseEvent("RainbowBoost", car.Transform);
        car.rainbowBoost.Play(growSeconds: 1, holdSeconds: 1, shrinkSeconds: 1.4f);
        car.Transform.PunchPosition(Vector3.UnitX, seconds: 2, vibrato: 0);
        car.Driver.Impressed();
        yield return Wait.Seconds(2.5f);
    }

    IEnumerator<Wait> Accelerate()
    {
        car.anim.Accelerate();
        car.Transform.PunchPosition(4 * Vector3.UnitX, seconds: 2.8f, vibrato: 0, elasticity: .1f);
        car.Driver.WaveAtCamera(.5f);
        yield return Wait.Seconds(3.3f);
    }

    IEnumerator<Wait> Fart()
    {
        car.anim.Fart();
        car.fartParticle.Play();
        car.Transform.PunchPosition(Vector3.UnitX, seconds: 2, vibrato: 0);
        car.Driver.LookAtCamera(3);
        car.Driver.Laugh();
        yield return Wait.Seconds(2.5f);
        car.fartParticle.Stop();
    }
}
