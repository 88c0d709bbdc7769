namespace Mobbi.PlayHouse;

/// <summary>Finale of the hand-washing game: the hands cheer while confetti falls, and a big star appears.</summary>
sealed class HandwashingFinale(HandwashingController game)
{
    /// <summary>Delay between the start of the finale and the appearance of the star, in seconds.</summary>
    const float StarDelay = 1.8f;

    /// <summary>Delay between the appearance of the star and its sound, in seconds.</summary>
    const float StarSoundDelay = .1f;

    /// <summary>Delay between the star's sound and its exit animation, in seconds.</summary>
    const float StarSeconds = 2.1f;

    /// <summary>Duration of the star's exit animation, in seconds.</summary>
    const float StarEndSeconds = .5f;

    /// <summary>Coroutine that plays the finale, and then closes the game.</summary>
    public IEnumerator<Wait> Play()
    {
        StartCelebration();
        yield return Wait.Seconds(StarDelay);
        ShowStar();
        yield return Wait.Seconds(StarSoundDelay);
        game.PlayOneShot(game.starAppear);
        yield return Wait.Seconds(StarSeconds);
        game.starAnimator.SetTrigger("StarEnd");
        game.handsController.YayKid();
        yield return Wait.Seconds(StarEndSeconds);
        game.CompleteGame();
    }

    void StartCelebration()
    {
        game.handsController.Celebrate();
        game.PlayOneShot(game.shineClip);
        game.PlayOneShot(game.celebration);
        game.confettiSpawn.StartSpawn();
    }

    void ShowStar()
    {
        game.starGroup.IsActive = true;
        game.starAnimator.SetTrigger("StarStart");
        foreach (var sparkle in game.starSparkles) sparkle.StartShine();
        game.handsController.Celebrate();
    }
}
