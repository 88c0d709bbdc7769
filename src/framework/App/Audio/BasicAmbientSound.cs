namespace Mobbi;

/// <summary>Fades in an ambient sound over one second when the scene starts.</summary>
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
