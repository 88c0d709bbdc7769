namespace Mobbi;

/// <summary>Plays tunes without end and without a gap, each followed by another one by chance. A single one is repeated.</summary>
public class BGMusicSystem : Component
{
    // Seconds before its start at which a clip is made ready.
    const double ScheduleAhead = 1;

    public SoundClip[] audioClipArray = [];

    readonly SoundSource[] audioSourceArray = new SoundSource[2];
    int nextClip;
    int toggle;
    double nextStartTime;

    protected override void OnStarted()
    {
        for (int i = 0; i < 2; i++) audioSourceArray[i] = Object.AddChild("Music").Add<SoundSource>();
        nextStartTime = Sound.Now;
    }

    protected override void OnUpdate()
    {
        if (audioClipArray.Length == 0 || Sound.Now <= nextStartTime - ScheduleAhead) return;
        var clip = audioClipArray[nextClip];
        var source = audioSourceArray[toggle];
        source.Clip = clip;
        source.PlayAt(nextStartTime);
        toggle = 1 - toggle;
        nextStartTime += clip.Seconds;
        // Any tune but the one that has just been started.
        if (audioClipArray.Length > 1) nextClip = (nextClip + Chance.Range(1, audioClipArray.Length)) % audioClipArray.Length;
        // Its length has to be known when its turn comes.
        audioClipArray[nextClip].Prepare();
    }
}
