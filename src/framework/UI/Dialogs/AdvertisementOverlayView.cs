namespace Mobbi.UI;

/// <summary>Overlay that announces an advertisement shortly before it is shown.</summary>
public class AdvertisementOverlayView : Component
{
    // Delay after the request for the advertisement before the overlay is hidden. Covers the transition to the advertisement.
    static readonly Wait blockerDelay = Wait.Seconds(.5f);

    /// <summary>Time for which the announcement is displayed before the advertisement, in seconds.</summary>
    public float displayTime = 1;

    public void SetCompleteAction(Action? onComplete) => RunCoroutine(Show(onComplete));

    IEnumerator<Wait> Show(Action? onComplete)
    {
        yield return Wait.Seconds(displayTime);
        try { onComplete?.Invoke(); }
        catch (Exception error) { Log.Exception(error, this); }
        yield return blockerDelay;
        Object.Destroy();
    }
}
