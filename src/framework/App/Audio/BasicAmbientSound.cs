namespace Mobbi;

/// <summary>Starts an ambient sound with the scene, and fades it in within a second.</summary>
public class BasicAmbientSound : Component
{
    public SoundSource aSource = null!;

    protected override void OnStarted()
    {
        aSource.Play();
        Over(1, progress => aSource.Volume = progress);
    }
}
