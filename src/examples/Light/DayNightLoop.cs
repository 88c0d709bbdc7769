namespace Toybox.Examples;

/// <summary>Cross-fades through a list of lighting presets in an endless loop.</summary>
sealed class DayNightLoop : Component
{
    const float FadeDuration = 3;
    const float HoldDuration = 2;

    public LightingPreset[] presets = [];

    protected override void OnStarted() => RunCoroutine(CycleLighting());

    IEnumerator<Wait> CycleLighting()
    {
        for (int i = 0; ; i = (i + 1) % presets.Length)
        {
            this.Require<LightingZone>().FadeTo(presets[i], FadeDuration);
            yield return Wait.Seconds(FadeDuration + HoldDuration);
        }
    }
}
