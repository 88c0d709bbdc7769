namespace Mobbi.WorldAnimals;

/// <summary>Makes a waiting penguin call and flap its wings at random intervals.</summary>
sealed class Impatience(Penguin penguin)
{
    RandomTimer patience;

    /// <summary>Chooses a random delay until the penguin becomes impatient.</summary>
    /// <param name="min">Minimum delay, in seconds.</param>
    /// <param name="max">Maximum delay, in seconds.</param>
    public void Start(float min, float max) => patience.Start(min, max);

    /// <summary>Restarts the current delay. Called when the player taps the penguin.</summary>
    public void StartAgain() => patience.StartAgain();

    /// <summary>Advances the delay. Called once per frame while the penguin waits.</summary>
    public void Advance() => patience.Advance();

    /// <summary>If the delay is over, makes the penguin show its impatience and chooses another random delay.</summary>
    /// <inheritdoc cref="Start"/>
    public void ShowWhenDue(float min, float max)
    {
        if (!patience.IsOver) return;
        patience.Start(min, max);
        if (PenguinsGameController.Instance!.FirstSlideDone) penguin.animator.SetTrigger("Excited0");
        penguin.PlayQuietly(penguin.squaks);
    }
}
