namespace Mobbi;

/// <summary>Plays an ambient sound when the scene starts, with a fade-in of one second.</summary>
public class BasicAmbientSound : Component
{
    const float FadeInDuration = 1;

    public SoundSource aSource = null!;

    protected override void OnStarted()
    {
        aSource.Play();
        Over(FadeInDuration, progress => aSource.Volume = progress);
    }
}
