using Toybox.Toys.Effects;

namespace Toybox.Toys.Mazes;

/// <summary>Full-screen celebration effects for solving a maze, played at random without immediate repeats.</summary>
public class MazeCelebrations : Component
{
    public enum CelebrationOptions { Null, Bubbles, Stars, Fireworks, Confetti }

    static readonly CelebrationOptions[] baseCelebrationOptions =
        [CelebrationOptions.Bubbles, CelebrationOptions.Stars, CelebrationOptions.Fireworks, CelebrationOptions.Confetti];

    /// <summary>Maximum random delay of the bubble streams beside the main burst, in seconds.</summary>
    const float MaxStreamDelay = .3f;

    public CelebrationEffect uiBubbleBurstEmitter = null!;
    public CelebrationEffect uiStarExplodeEmitter = null!;
    public CelebrationEffect uiFireworkEmitter = null!;
    public CelebrationEffect[] uiBubbleBurstEmitterSingleStreams = [];
    public ParticleSystem[] confettiParticles = [];

    CelebrationOptions previousCelebrationChoice;

    /// <summary>Plays a random celebration effect, different from the previous one.</summary>
    /// <returns>Chosen effect, so that the caller can play the matching sound.</returns>
    public CelebrationOptions PlayRandomCelebration()
    {
        var choice = GameRandom.Pick(Array.FindAll(baseCelebrationOptions, option => option != previousCelebrationChoice));
        switch (choice)
        {
            case CelebrationOptions.Bubbles:
                EmitBubbles();
                break;
            case CelebrationOptions.Stars:
                uiStarExplodeEmitter.Emit(20);
                break;
            case CelebrationOptions.Fireworks:
                uiFireworkEmitter.Emit(30);
                break;
            case CelebrationOptions.Confetti:
                foreach (var confetti in confettiParticles) confetti.Play();
                break;
        }
        previousCelebrationChoice = choice;
        return choice;
    }

    void EmitBubbles()
    {
        uiBubbleBurstEmitter.Emit(20);
        foreach (var stream in uiBubbleBurstEmitterSingleStreams)
            CallAfter(GameRandom.Range(0, MaxStreamDelay), () => stream.Emit(6));
    }
}
