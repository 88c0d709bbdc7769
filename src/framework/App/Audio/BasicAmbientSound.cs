namespace Mobbi;

/// <summary>Plays an ambient sound when the scene starts, with a fade-in of one second.</summary>
public class BasicAmbientSound : Component
{
    public SoundSource aSource = null!;

    protected override void OnStarted()
    {
        aSource.Play();
        Over(1, progress => aSource.Volume = progress);
    }
}
