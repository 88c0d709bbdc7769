namespace Mobbi.SpringToLife;

/// <summary>Sound effects for a window shutter that opens and closes.</summary>
public sealed class TappableWindowFX_ROCK : Component
{
    TappableWindowOrDoor? tappableWindow;

    protected override void OnEnabled()
    {
        tappableWindow = this.Get<TappableWindowOrDoor>();
        tappableWindow?.OnOpen += PlayOpen;
        tappableWindow?.OnClose += PlayClose;
    }

    void PlayOpen() => Sound.Restart(SFX.rem_mobbi_door_open, Transform);

    void PlayClose() => Sound.Restart(SFX.rem_mobbi_door_close, Transform);

    protected override void OnDisabled()
    {
        tappableWindow?.OnOpen -= PlayOpen;
        tappableWindow?.OnClose -= PlayClose;
    }
}
