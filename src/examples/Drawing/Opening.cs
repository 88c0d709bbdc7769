namespace Toybox.Examples;

/// <summary>Opens the cloud that covers its camera.</summary>
public sealed class Opening : Component
{
    protected override void OnStarted() => Run(Open());

    IEnumerator<Wait> Open()
    {
        var cover = this.Get<Camera>()!.Overlay!.Values;
        for (float share = 0; share < 1; share += Time.Delta)
        {
            cover.Set("_Amount", -.25f + 1.25f * share);
            yield return Wait.Frame;
        }
        cover.Set("_Amount", 1f);
    }
}
