namespace Mobbi.SeasonalHunt;

/// <summary>Flock of bats that fly out of a box one after another.</summary>
public sealed class Bats : Component
{
    /// <summary>Bats in the flock, in order of appearance. Each is inactive until it flies out.</summary>
    public Bat[] bats = [];

    public SoundClip? batFlightClip;

    protected override void OnStarted()
    {
        this.Add<SoundSource>().PlayOneShot(batFlightClip);
        RunCoroutine(ReleaseBats());
    }

    IEnumerator<Wait> ReleaseBats()
    {
        foreach (var bat in bats)
        {
            bat.Object.IsActive = true;
            yield return Wait.Seconds(.2f);
        }
        yield return Wait.Until(() => !bats.Any(static bat => bat.IsAlive()));
        Object.Destroy();
    }
}
