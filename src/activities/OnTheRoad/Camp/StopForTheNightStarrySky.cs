namespace Mobbi.OnTheRoad;

/// <summary>
/// Starry sky above the camp. Each star that the player lights plays a tone that is a semitone higher than the previous one. The scale
/// repeats after eight stars.
/// </summary>
public sealed class StopForTheNightStarrySky : NightLights<StopForTheNightStar>
{
    /// <summary>Ratio between the frequencies of two tones that are a semitone apart.</summary>
    const float Semitone = 1.05946f;

    /// <summary>Number of semitones after which the scale repeats.</summary>
    const int ScaleLength = 8;

    public int numStars = 20;
    public StopForTheNightStar starTemplate = null!;
    public SoundSource aSource = null!;
    public SoundClip starClip = null!;

    // Pitch of the next star, in semitones.
    int pitch = 1;

    protected override FloatRange Sizes => (.75f, 1.25f);

    protected override StopForTheNightStar Template => starTemplate;

    protected override void OnStarted()
    {
        // Each star has its own section of the sky, so that no two stars overlap.
        box.X /= numStars;
        for (int i = 0; i < numStars; i++) Scatter(Transform.Position.Add(x: (i + .5f - numStars / 2f) * box.X));
    }

    protected override void HandleTap(StopForTheNightStar star)
    {
        if (star.IsShining) return;
        aSource.Pitch = MathF.Pow(Semitone, pitch);
        aSource.PlayOneShot(starClip);
        pitch = (pitch + 1) % ScaleLength;
    }
}
