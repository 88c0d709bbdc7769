namespace Mobbi.HomeSweetHome;

/// <summary>Serves a new pizza in the kitchen after the previous one has been eaten.</summary>
sealed class PizzaSupply(CameraIntrestPoint_ROOM kitchen, Pizza_ROOM eaten)
{
    /// <summary>Delay before the particle effect, and between the effect and the new pizza, in seconds.</summary>
    const float StepDelay = 1;

    public IEnumerator<Wait> ServeNext()
    {
        yield return Wait.Seconds(StepDelay);
        eaten.appearParticles.Play();
        PlaySound(SFX.default_harp_gliss_short, eaten.appearParticles.Transform);
        yield return Wait.Seconds(StepDelay);
        var next = eaten.template.Object.Copy(isActive: true).Require<Pizza_ROOM>();
        next.template = eaten.template;
        PlaySound(SFX.default_item_appear_01, next.Transform);
        kitchen.ReplaceProp(eaten, next);
    }

    // Plays a sound if the player is looking at the kitchen.
    void PlaySound(string sound, Transform source)
    {
        if (SceneController_ROOM.Instance.IsThisTheCurrentIntrestPoint(kitchen)) Sound.PlayIfIdle(sound, source);
    }
}
