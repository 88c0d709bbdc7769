namespace Mobbi.FestiveFun;

/// <summary>
/// Plays the effects of the shuttered window on the same object: particles when it opens, and sounds when it opens or closes.
/// </summary>
public sealed class TappableWindowFX_SING : Component
{
    public ParticleSystem[] vfx = [];

    TappableWindowOrDoor? tappableWindow;

    protected override void OnEnabled()
    {
        tappableWindow = this.Get<TappableWindowOrDoor>();
        tappableWindow?.OnOpen += HandleOpen;
        tappableWindow?.OnClose += HandleClose;
    }

    void HandleOpen()
    {
        Sound.Restart(SFX.default_mobbi_door_open, Transform);
        vfx.PlayRandom();
        Sound.Restart(SFX.fe_christmas_confetti_burst, Transform);
    }

    void HandleClose() => Sound.Restart(SFX.default_mobbi_door_close, Transform);

    protected override void OnDisabled()
    {
        tappableWindow?.OnOpen -= HandleOpen;
        tappableWindow?.OnClose -= HandleClose;
    }
}
