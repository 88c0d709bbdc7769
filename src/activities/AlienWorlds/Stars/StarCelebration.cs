using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Celebration of a finished constellation: its picture appears, confetti falls, and the astronauts cheer.</summary>
sealed class StarCelebration(StarGazingInput sky)
{
    /// <summary>Fade-in time of the constellation's picture, in seconds.</summary>
    const float PictureFadeTime = 7;

    Tweener? pictureFade;

    public void Start(SpriteRenderer picture)
    {
        FadeInConstellation(picture);
        sky.confetti.RevealConfetti();
        Sound.PlayIfIdle(SFX.rem_fireworks_mixed);
        Sound.PlayIfIdle(SFX.rem_kids_cheer);
        foreach (var spectator in sky.Spectators) spectator.Celebrate();
        sky.CNST.SignalStar();
    }

    void FadeInConstellation(SpriteRenderer picture)
    {
        Sound.PlayIfIdle(SFX.spsh_cosmic_realization);
        picture.Colour = RgbaColour.White.WithAlpha(0);
        picture.Object.IsActive = true;
        pictureFade?.Kill();
        pictureFade = Tweening.FromTo(picture, 0, 1, PictureFadeTime, alpha => picture.Colour = RgbaColour.White.WithAlpha(alpha));
    }
}
