namespace Mobbi.CreativeBuilding;

/// <summary>Brick that speaks its number when tapped.</summary>
public class FreeBuildBlockWithNumber : Component, IPointerClick
{
    public int number;

    /// <summary>Sound source that speaks the brick's number. If null, the brick is silent.</summary>
    public SoundSource? numberReaderAudioSource;

    NumberReader? numberReaderAudio;

    protected override void OnCreated()
    {
        if (numberReaderAudioSource.IsAlive()) numberReaderAudio = new(numberReaderAudioSource);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => numberReaderAudio?.Read(number);
}
