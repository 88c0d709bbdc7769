namespace Toybox.Examples;

/// <summary>Melts the light of its stage from one mood into the next, round and round.</summary>
sealed class DayNightLoop : Component
{
    const float Melts = 3, Stays = 2;

    public LightingPreset[] moods = [];

    protected override void OnStarted() => Run(Pass());

    IEnumerator<Wait> Pass()
    {
        for (int i = 0; ; i = (i + 1) % moods.Length)
        {
            this.Require<LightingZone>().FadeTo(moods[i], Melts);
            yield return Wait.Seconds(Melts + Stays);
        }
    }
}
