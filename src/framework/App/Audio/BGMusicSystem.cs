namespace Mobbi;

/// <summary>
/// Gapless music player that plays its clips endlessly in random order. The same clip is never played twice in a row unless it is the only
/// one.
/// </summary>
public class BGMusicSystem : Component
{
    // Lead time for scheduling the next music clip, in seconds before it starts.
    const double ScheduleLeadSeconds = 1;

    public SoundClip[] audioClipArray = [];

    readonly SoundSource[] audioSourceArray = new SoundSource[2];

    // Index of the next music clip in audioClipArray.
    int nextClip;

    // Index of the sound source that plays the next music clip.
    int nextSource;
    double nextStartTime;

    protected override void OnStarted()
    {
        for (int i = 0; i < audioSourceArray.Length; i++) audioSourceArray[i] = Object.AddChild("Music").Add<SoundSource>();
        nextStartTime = Sound.Now;
    }

    protected override void OnUpdate()
    {
        if (audioClipArray.Length == 0 || Sound.Now <= nextStartTime - ScheduleLeadSeconds) return;
        ScheduleNextClip();
        ChooseNextClip();
    }

    void ScheduleNextClip()
    {
        var clip = audioClipArray[nextClip];
        var source = audioSourceArray[nextSource];
        source.Clip = clip;
        source.PlayAt(nextStartTime);
        nextSource = (nextSource + 1) % audioSourceArray.Length;
        nextStartTime += clip.Seconds;
    }

    // Chooses a random music clip other than the one that has just been scheduled.
    void ChooseNextClip()
    {
        int count = audioClipArray.Length;
        if (count > 1) nextClip = (nextClip + GameRandom.Range(1, count)) % count;
        // The length of the clip is needed when it is scheduled.
        audioClipArray[nextClip].Preload();
    }
}
