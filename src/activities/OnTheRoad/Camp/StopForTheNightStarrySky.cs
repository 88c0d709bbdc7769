namespace Mobbi.OnTheRoad;

/// <summary>The stars above the camp. Each one that is lit sings a semitone higher, until the scale begins anew.</summary>
public sealed class StopForTheNightStarrySky : NightLights<StopForTheNightStar>
{
    const float Semitone = 1.05946f;

    public int numStars = 20;
    public StopForTheNightStar starTemplate = null!;
    public SoundSource aSource = null!;
    public SoundClip starClip = null!;

    int pitch = 1;

    protected override FloatRange Sizes => (.75f, 1.25f);

    protected override StopForTheNightStar Template => starTemplate;

    protected override void OnStarted()
    {
        // Each has a stretch of the sky to itself, or one finger would mean two of them.
        box.X /= numStars;
        for (int i = 0; i < numStars; i++) Scatter(Transform.Position.Add(x: (i + .5f - numStars / 2f) * box.X));
    }

    protected override void HandleTap(StopForTheNightStar star)
    {
        if (star.IsShining) return;
        aSource.Pitch = MathF.Pow(Semitone, pitch);
        aSource.PlayOneShot(starClip);
        pitch = (pitch + 1) % 8;
    }
}
