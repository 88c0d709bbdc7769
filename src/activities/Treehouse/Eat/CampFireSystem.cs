namespace Mobbi.Treehouse;

/// <summary>Campfire that the player can put a kettle on.</summary>
public sealed class CampFireSystem : GrowingFire
{
    public AttachPoint PotCookPoint => potCookPoint!;

    protected override (string Burning, string Blaze, string Bubbling) Sounds =>
        (SFX.th_campfire_burning_loop, SFX.th_campfire_fire_blaze, SFX.th_mobbi_bubble_spawn_loop);

    /// <summary>Lights the fire if it is out. If the kettle is on the fire, replays the kettle's sound.</summary>
    public void LightFire()
    {
        if (IsPotAttached) PlayFireSound(Sounds.Bubbling);
        else if (CurrentFireLevel == 0) ChangeFlame(.5f);
    }

    /// <summary>Stops the sounds of the fire, but leaves it burning. Called when the player leaves the sub-scene.</summary>
    public void Leave() => StopFireSounds();

    protected override void HandleTouched() => SceneController_EATH.Instance.ResetTimeout();

    protected override void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        base.HandleItemAttached(item, point);
        HasRegularSmoke = false;
    }

    protected override void HandleItemDetached(IAttachable item, AttachPoint point)
    {
        base.HandleItemDetached(item, point);
        HasRegularSmoke = true;
    }
}
