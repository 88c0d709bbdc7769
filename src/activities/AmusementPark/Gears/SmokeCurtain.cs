namespace Mobbi.AmusementPark;

/// <summary>Smoke clouds that hide the board of the gear puzzle while the next level is created.</summary>
/// <param name="game">Component that runs the coroutines of the clouds.</param>
/// <param name="growth">Easing function for the growth of each cloud.</param>
/// <param name="routines">List that the coroutines are added to, so that they end when the player leaves the scene.</param>
sealed class SmokeCurtain(Component game, SpriteRenderer[] clouds, Ease growth, List<Coroutine> routines)
{
    /// <summary>Time each cloud stays at full size before it fades out, in seconds.</summary>
    const float SmokeDisappearDelay = .25f;

    /// <summary>Delay between the appearance of the last cloud and the start of the next level behind the clouds, in seconds.</summary>
    const float NewLevelDelay = 2;

    bool IsGone => Array.TrueForAll(clouds, static cloud => !cloud.Object.IsActive);

    public void Hide()
    {
        foreach (var cloud in clouds) cloud.Object.IsActive = false;
    }

    /// <summary>Coroutine that makes the clouds appear one after another in random order, and then disappear.</summary>
    /// <param name="onHidden">Called when the clouds hide the board.</param>
    /// <param name="onGone">Called when the last cloud has disappeared.</param>
    public IEnumerator<Wait> StartSmokeParticles(Action onHidden, Action onGone)
    {
        GameRandom.Shuffle(clouds);
        foreach (var cloud in clouds)
        {
            yield return Wait.Seconds(GameRandom.Range(.03f, .06f));
            routines.Add(game.RunCoroutine(SmokeParticleScale(cloud, onGone)));
        }
        yield return Wait.Seconds(NewLevelDelay);
        onHidden();
    }

    IEnumerator<Wait> SmokeParticleScale(SpriteRenderer cloud, Action onGone)
    {
        float size = GameRandom.Range(.85f, 1.4f);
        cloud.Object.IsActive = true;
        yield return game.Over(GameRandom.Range(2, 3.3f), progress =>
        {
            cloud.Transform.LocalScale = new(float.Lerp(.2f, size, Math.Clamp(growth.Evaluate(progress), 0, 1)));
            cloud.Colour = RgbaColour.White.WithAlpha(progress);
        });
        yield return Wait.Seconds(SmokeDisappearDelay);
        yield return game.Over(1, progress =>
        {
            cloud.Transform.LocalScale = new(float.Lerp(size, .4f, progress));
            cloud.Colour = RgbaColour.White.WithAlpha(1 - progress);
        });
        cloud.Object.IsActive = false;
        if (IsGone) onGone();
    }
}
