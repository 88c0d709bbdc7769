namespace Mobbi;

/// <summary>Fades the sounds of a place in.</summary>
public class BasicAmbientSound : Component
{
    public SoundSource aSource = null!;

    protected override void OnStarted()
    {
        aSource.Play();
        Over(1, progress => aSource.Volume = progress);
    }
}
