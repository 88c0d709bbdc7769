namespace Mobbi;

/// <summary>
/// Starts background music with the scene, and fades it in within a second. Removes itself if the parents have switched music off.
/// </summary>
public class BasicBGMusic : Component
{
    public SoundSource aSource = null!;

    protected override void OnStarted()
    {
        if (!BackgroundMusic.IsAllowed)
        {
            Object.Destroy();
            return;
        }
        aSource.Play();
        Over(1, progress => aSource.Volume = progress);
    }
}
