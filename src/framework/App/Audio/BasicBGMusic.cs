namespace Mobbi;

/// <summary>Fades the music of a scene in, where the parents allow it.</summary>
public class BasicBGMusic : Component
{
    public SoundSource? aSource;

    protected override void OnStarted()
    {
        if (!BackgroundMusic.IsAllowed)
        {
            Object.Destroy();
            return;
        }
        aSource!.Play();
        Run(Utils.DoActionForDuration(1, progress => aSource.Volume = progress));
    }
}
