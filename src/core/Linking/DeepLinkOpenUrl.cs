using Quillmark.Device;

namespace Quillmark.Linking;

/// <summary>Shows a page of the web.</summary>
public sealed class DeepLinkOpenUrl : DeepLink
{
    public override void Execute()
    {
        Log.Info("DeepLinkOpenUrl: DeepLinkOpenUrl Execute()");
        RunAfterAgeGate(() => ExternalLinks.OpenPage(Uri.UnescapeDataString(_params.Base ?? "")));
    }
}
