namespace Mobbi;

/// <summary>
/// Fades in background music over one second when the scene starts. Removes itself if background music is disabled in the settings.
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
