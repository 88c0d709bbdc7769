namespace Mobbi.HomeSweetHome;

/// <summary>Serves a new pizza in the kitchen after the previous one has been eaten.</summary>
sealed class PizzaSupply(CameraIntrestPoint_ROOM kitchen, Pizza_ROOM eatenPizza)
{
    /// <summary>Delay before the particle effect, and again before the new pizza appears, in seconds.</summary>
    const float StepDelay = 1;

    public IEnumerator<Wait> ServeNext()
    {
        yield return Wait.Seconds(StepDelay);
        eatenPizza.appearParticles.Play();
        PlaySound(SFX.default_harp_gliss_short, eatenPizza.appearParticles.Transform);
        yield return Wait.Seconds(StepDelay);
        var nextPizza = eatenPizza.template.Object.Copy(isActive: true).Require<Pizza_ROOM>();
        nextPizza.template = eatenPizza.template;
        PlaySound(SFX.default_item_appear_01, nextPizza.Transform);
        kitchen.ReplaceProp(eatenPizza, nextPizza);
    }

    // Plays a sound if the player is looking at the kitchen.
    void PlaySound(string sound, Transform source)
    {
        if (SceneController_ROOM.Instance.IsThisTheCurrentIntrestPoint(kitchen)) Sound.PlayIfIdle(sound, source);
    }
}
