using Toybox.Toys.Effects;

namespace Toybox.Toys.Mazes;

/// <summary>Adds particle effects to maze scenes, in front of the maze.</summary>
static class MazeEffects
{
    const float ParticleZ = -15;

    /// <summary>Adds the smoke around the reward star. Does not play automatically.</summary>
    public static ParticleSystem AddSmoke(MazeScene scene)
    {
        var smoke = scene.Add(ParticleEffect.Sparkles, new(0, 0, ParticleZ), scale: 2.5f).Require<ParticleSystem>();
        smoke.PlaysOnStart = false;
        return smoke;
    }

    /// <summary>Adds two confetti cannons below the visible area.</summary>
    public static ParticleSystem[] AddConfetti(MazeScene scene)
    {
        return [AddCannon(-3.5f), AddCannon(3.5f)];

        ParticleSystem AddCannon(float x) =>
            scene.Add(ParticleEffect.Confetti, new(x, -4.5f, ParticleZ), scale: .8f).Require<ParticleSystem>();
    }

    /// <summary>Adds the celebration effects of a maze game: bubbles, stars, fireworks and confetti.</summary>
    public static MazeCelebrations AddCelebrations(MazeScene scene)
    {
        var celebrations = scene.Add<MazeCelebrations>();
        celebrations.uiBubbleBurstEmitter = AddEffect(CelebrationEffect.Kind.Bubbles);
        celebrations.uiBubbleBurstEmitterSingleStreams =
            [AddEffect(CelebrationEffect.Kind.Bubbles), AddEffect(CelebrationEffect.Kind.Bubbles)];
        celebrations.uiStarExplodeEmitter = AddEffect(CelebrationEffect.Kind.Stars);
        celebrations.uiFireworkEmitter = AddEffect(CelebrationEffect.Kind.Fireworks, emissionDelay: .1f);
        celebrations.confettiParticles = AddConfetti(scene);
        return celebrations;

        CelebrationEffect AddEffect(CelebrationEffect.Kind kind, float emissionDelay = .2f)
        {
            var effect = scene.Add<CelebrationEffect>();
            effect.kind = kind;
            effect.emissionDelay = emissionDelay;
            effect.transitionData = scene.ViewSettings;
            return effect;
        }
    }
}
