namespace Mobbi.OnTheRoad;

/// <summary>
/// Starry sky above the camp. Each tapped star plays a tone one semitone higher than the last, and the scale restarts after eight stars.
/// </summary>
public sealed class StopForTheNightStarrySky : NightLights<StopForTheNightStar>
{
    /// <summary>Frequency ratio of a semitone.</summary>
    const float Semitone = 1.05946f;

    /// <summary>Number of tones in the scale before it restarts.</summary>
    const int ScaleLength = 8;

    public int numStars = 20;
    public StopForTheNightStar starTemplate = null!;
    public SoundSource aSource = null!;
    public SoundClip starClip = null!;

    // Pitch of the next tapped star's tone, in semitones.
    int pitch = 1;

    protected override FloatRange Sizes => (.75f, 1.25f);

    protected override StopForTheNightStar Template => starTemplate;

    protected override void OnStarted()
    {
        // Each star is placed near the middle of its own section of the sky, so that it does not cover its neighbours while it bounces.
        float sectionWidth = box.X / numStars;
        box.X = sectionWidth / 3;
        for (int i = 0; i < numStars; i++) Scatter(Transform.Position.Add(x: (i + .5f - numStars / 2f) * sectionWidth));
    }

    protected override void HandleTap(StopForTheNightStar star)
    {
        if (star.IsShining) return;
        aSource.Pitch = MathF.Pow(Semitone, pitch);
        aSource.PlayOneShot(starClip);
        pitch = (pitch + 1) % ScaleLength;
    }
}
