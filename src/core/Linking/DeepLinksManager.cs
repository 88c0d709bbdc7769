using Quillmark.Core;
using Quillmark.Device;

namespace Quillmark.Linking;

/// <summary>Executes the command of each deep link that the app receives.</summary>
public sealed class DeepLinksManager : Component, IDisposable
{
    /// <summary>Most recent deep link, or "[none]".</summary>
    public string deeplinkURL = "[none]";

    /// <summary>Stops listening for deep links.</summary>
    public void Dispose() => DeepLinks.Received -= HandleLink;

    protected override void OnCreated()
    {
        DeepLinks.Received += HandleLink;
        if (DeepLinks.LaunchLink != "") HandleLink(DeepLinks.LaunchLink);
    }

    protected override void OnDestroyed() => Dispose();

    void HandleLink(string url)
    {
        Log.Info($"DeepLinksManager onDeepLinkActivated: DeepLink url {url}");
        deeplinkURL = url;
        ServiceContainer.GetService<IDeepLinkSystem>()?.Parse(url).Execute();
    }
}
