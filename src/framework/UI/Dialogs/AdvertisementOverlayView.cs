namespace Mobbi.UI;

/// <summary>Says for a moment that an advertisement follows.</summary>
public class AdvertisementOverlayView : Component
{
    /// <summary>Covers the change to what follows.</summary>
    static readonly Wait blockerDelay = Wait.Seconds(.5f);

    /// <summary>In seconds.</summary>
    public float displayTime = 1;

    public void SetCompleteAction(Action? onComplete) => Run(Show(onComplete));

    IEnumerator<Wait> Show(Action? onComplete)
    {
        yield return Wait.Seconds(displayTime);
        try { onComplete?.Invoke(); }
        catch (Exception error) { Log.Exception(error, this); }
        yield return blockerDelay;
        Object.Destroy();
    }
}
