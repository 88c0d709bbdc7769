namespace Mobbi.CreativeBuilding;

/// <summary>A brick that stands for a number, and speaks it when it is tapped.</summary>
public class FreeBuildBlockWithNumber : Component, IPointerClick
{
    public int number;

    public SoundSource? numberReaderAudioSource;

    NumberReader? numberReaderAudio;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => numberReaderAudio?.Read(number);

    protected override void OnCreated()
    {
        if (numberReaderAudioSource.IsAlive()) numberReaderAudio = new(numberReaderAudioSource);
    }
}
