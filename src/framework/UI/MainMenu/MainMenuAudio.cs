namespace Mobbi.UI;

/// <summary>Plays the main menu's sound effects and its music, which has two simultaneous layers.</summary>
public class MainMenuAudio : Component
{
    public SoundSource layerOneMusic = null!;
    public SoundSource layerTwoMusic = null!;
    public SoundSource sfx = null!;

    public SoundClip? iconMove;
    public SoundClip? iconPick;
    public SoundClip? iconDrop;
    public SoundClip? buttonPlay;
    public SoundClip? uiIn;
    public SoundClip? bannerOut;
    public SoundClip? bannerIn;
    public SoundClip? iconBounce;

    public enum SfxId
    {
        None, ReorderItem, ReorderActivate, ReorderDrop, LaunchActivity, UIOpen, BannerOut, BannerIn, IconBounce,
    }

    SoundSource[] MusicLayers => [layerOneMusic, layerTwoMusic];

    /// <summary>Fades in both layers of the main menu's music, unless music is turned off in the settings.</summary>
    /// <param name="fadeInTime">Duration of the fade in seconds.</param>
    public void PlayMusic(float fadeInTime)
    {
        if (!BackgroundMusic.IsAllowed) return;
        foreach (var layer in MusicLayers) layer.FadeIn(fadeInTime);
    }

    public void StopMusic(float fadeOutTime)
    {
        foreach (var layer in MusicLayers) layer.FadeOut(fadeOutTime);
    }

    public void SilenceLayerTwo(float fadeOutTime) => layerTwoMusic.FadeIfPlaying(volume: 0, fadeOutTime);

    public void PlayerLayerTwo(float fadeInTime) => layerTwoMusic.FadeIfPlaying(volume: 1, fadeInTime);

    public void PlaySFX(SfxId id) => sfx.PlayOneShot(GetSFXClip(id));

    public SoundClip? GetSFXClip(SfxId id) => id switch
    {
        SfxId.ReorderItem => iconMove,
        SfxId.ReorderActivate => iconPick,
        SfxId.ReorderDrop => iconDrop,
        SfxId.LaunchActivity => buttonPlay,
        SfxId.UIOpen => uiIn,
        SfxId.BannerOut => bannerOut,
        SfxId.BannerIn => bannerIn,
        SfxId.IconBounce => iconBounce,
        _ => null,
    };
}
