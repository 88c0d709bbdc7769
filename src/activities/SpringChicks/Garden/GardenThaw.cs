namespace Mobbi.SpringToLife;

/// <summary>Thaw in the garden: the snow melts and the sun rises while the plants grow, and finally the ice on the pond melts.</summary>
sealed class GardenThaw(SceneController_SPUP game)
{
    /// <summary>Duration of the melting transition each time a plant grows, in seconds.</summary>
    const float MeltTime = .75f;

    /// <summary>Updates the snow and the sun to match the growth of the plants.</summary>
    /// <param name="progress">Progress of the garden from winter to spring, from 0 to 1.</param>
    public void IncreaseMeltAmount(float progress)
    {
        game.snow.MeltTo(progress, MeltTime);
        game.sun.TweenSunPosition(progress, canAnimate: true);
        if (progress > .5f && !game.butterflies.IsPlaying) game.butterflies.Play();
    }

    /// <summary>Melts the ice on the pond, which then splashes when it is tapped.</summary>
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
