namespace Mobbi.OnTheRoad;

/// <summary>Campfire. When the player stokes it while the pot stands beside it, the pot wobbles as a prompt.</summary>
public sealed class StopForTheNightFire : GrowingFire
{
    public StopForTheNightProp pot = null!;

    /// <summary>Attach point for the pot, above the flames.</summary>
    public AttachPoint PotHook => potCookPoint!;

    protected override (string Burning, string Blaze, string Bubbling) Sounds =>
        (SFX.or_campfire_burning_loop, SFX.or_campfire_fire_blaze, SFX.default_bubble_spawn_loop);

    static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    /// <summary>Extinguishes the campfire and stops its sounds.</summary>
    public void Extinguish()
    {
        StopFireSounds();
        ResetFire();
    }

    protected override void HandleTouched() => Camp.ResetTimeout();

    protected override void PlayFireSound(string sound) => Camp.PlaySoundOnTransform(sound, Transform);

    protected override void HandleStoked() => After(1, () =>
    {
        if (!pot.IsPlacedOnGround) return;
        pot.Wobble();
        Camp.PlaySoundOnTransform(SFX.default_prompt_01, pot.Transform);
    });
}
