using static Mobbi.Farm.BathTimeAnimal;
using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>
/// Reaction of an animal to water from the rinsing bucket. The suds are washed off, and a clean animal celebrates and leaves.
/// </summary>
sealed class BathRinse(BathTimeAnimal animal)
{
    static BathTimeController Bath => BathTimeController.Instance;

    /// <summary>Starts the animal's reaction to the water, which depends on its bath state.</summary>
    public void Begin()
    {
        switch (animal.State)
        {
            case BTAnimalBathingState.InMud:
                animal.mudPeg.Signal();
                break;
            case BTAnimalBathingState.InWater or BTAnimalBathingState.DirtyAndSudsy:
                animal.PlayVoice();
                animal.coat.DirtAmount = 0;
                break;
            case BTAnimalBathingState.Sudsy:
                animal.RunCoroutine(RinseSudsAway());
                break;
            default:
                animal.animator.SetTrigger(GameRandom.Pick(["DoTap1", "DoTap2", "DoTap3"]));
                break;
        }
    }

    IEnumerator<Wait> RinseSudsAway()
    {
        yield return Wait.Seconds(1);
        yield return Wait.For(animal.IsInWater ? RinseInPool() : RinseOutside());
    }

    IEnumerator<Wait> RinseInPool()
    {
        animal.coat.DirtAmount = 0;
        yield return Wait.Seconds(1);
        animal.JumpOutOfWashingPool();
    }

    IEnumerator<Wait> RinseOutside()
    {
        animal.coat.SudsAmount = 0;
        yield return Wait.Seconds(1);
        if (!animal.coat.IsDirty && animal.WasDirty && animal.CanRunOff) animal.RunCoroutine(CelebrateClean());
    }

    IEnumerator<Wait> CelebrateClean()
    {
        Bath.PlaySFX(AudioId.AnimalClean);
        animal.sparkleParticles.Play();
        animal.animator.SetTrigger("DoFancy");
        yield return Wait.NextFrame;
        Bath.PlaySFX(AudioId.StarPing);
        animal.PlayVoice();
        animal.WhenIdle(() =>
        {
            if (animal.CanRunOff) animal.RunOffScreen();
        });
    }
}
