namespace Mobbi.SpringToLife;

/// <summary>Thaw in the garden. The snow melts and the sun rises as the plants grow, and finally the ice on the pond melts.</summary>
sealed class GardenThaw(SceneController_SPUP game)
{
    /// <summary>Duration of the snow's melting transition after each growth step, in seconds.</summary>
    const float MeltTime = .75f;

    /// <summary>Updates the snow, the sun and the butterflies to match the growth of the plants.</summary>
    /// <param name="progress">Progress from winter to spring, from 0 to 1.</param>
    public void IncreaseMeltAmount(float progress)
    {
        game.snow.MeltTo(progress, MeltTime);
        game.sun.TweenSunPosition(progress, canAnimate: true);
        if (progress > .5f && !game.butterflies.IsPlaying) game.butterflies.Play();
    }

    /// <summary>Melts the ice on the pond, so that the water splashes when tapped.</summary>
    public void ThawLake()
    {
        var ice = game.ice;
        game.splashController.IsMelted = true;
        float[] startOpacities = [.. ice.Select(static renderer => renderer.Opacity)];
        Tweening.FromTo(game, 1, 0, seconds: 1, factor =>
        {
            for (int i = 0; i < ice.Length; i++) ice[i].Opacity = factor * startOpacities[i];
        }).WhenDone(() =>
        {
            // Deactivates the ice, because invisible ice would still cast a shadow.
            foreach (var renderer in ice) renderer.Object.IsActive = false;
        });
    }
}
