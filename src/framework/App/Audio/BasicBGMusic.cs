namespace Mobbi;

/// <summary>
/// Plays background music when the scene starts, with a fade-in of one second. Removes itself if background music is disabled in the
/// settings.
/// </summary>
public class BasicBGMusic : Component
{
    const float FadeInDuration = 1;

    public SoundSource aSource = null!;

    protected override void OnStarted()
    {
        if (!BackgroundMusic.IsAllowed)
        {
            Object.Destroy();
            return;
        }
        aSource.Play();
        Over(FadeInDuration, progress => aSource.Volume = progress);
    }
}
