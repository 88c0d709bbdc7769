namespace Mobbi.WorldAnimals;

/// <summary>Makes a waiting penguin call and flap its wings at random intervals.</summary>
sealed class Impatience(Penguin penguin)
{
    RandomTimer timer;

    /// <summary>Starts a timer with a random duration until the penguin becomes impatient.</summary>
    /// <param name="min">Minimum duration, in seconds.</param>
    /// <param name="max">Maximum duration, in seconds.</param>
    public void Start(float min, float max) => timer.Start(min, max);

    /// <summary>Restarts the timer with the same duration. Called when the player taps the penguin.</summary>
    public void Restart() => timer.Restart();

    /// <summary>Advances the timer by one frame. Called once per frame while the penguin waits.</summary>
    public void Advance() => timer.Advance();

    /// <summary>
    /// Makes the penguin show its impatience if the timer has expired, and restarts the timer with a new random duration.
    /// </summary>
    public void ShowIfDue(float min, float max)
    {
        if (!timer.IsOver) return;
        timer.Start(min, max);
        if (PenguinsGameController.Instance!.FirstSlideDone) penguin.animator.SetTrigger("Excited0");
        penguin.PlayQuietly(penguin.squaks);
    }
}
