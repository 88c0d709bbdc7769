using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>Grazing behaviour of a sheep, which takes a random number of bites and then leaves the field.</summary>
sealed class SheepMeal(SecondarySheep sheep)
{
    /// <summary>Probability that the sheep takes another bite, from 0 to 1.</summary>
    const float NextBiteProbability = .85f;

    Coroutine? eating;

    public void Begin() => eating = sheep.RunCoroutine(Eat());

    public void Stop() => eating?.Stop();

    IEnumerator<Wait> Eat()
    {
        do
        {
            yield return Wait.Seconds(GameRandom.Range(1.5f, 3.5f));
            sheep.animator.SetTrigger("Eat");
        }
        while (GameRandom.Happens(NextBiteProbability));

        if (sheep.IsInField) sheep.ExitScene();
    }

    /// <summary>Plays the sound and the particle effect of a bite. Called by the eating animation.</summary>
    public void Bite()
    {
        sheep.eatingParticle.Burst(10, 2);
        TimeForBedSceneController.Instance!.PlayVO(AudioVO.Animal_Eating);
    }
}
