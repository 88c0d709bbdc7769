namespace Mobbi;

/// <summary>Fades the sounds of a place in.</summary>
public class BasicAmbientSound : Component
{
    public SoundSource? aSource;

    protected override void OnStarted()
    {
        aSource!.Play();
        Run(Utils.DoActionForDuration(1, progress => aSource.Volume = progress));
    }
}
