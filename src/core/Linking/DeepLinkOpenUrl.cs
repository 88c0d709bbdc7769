using Quillmark.Device;

namespace Quillmark.Linking;

/// <summary>Deep link command that opens a web page, behind an age gate.</summary>
public sealed class DeepLinkOpenUrl : DeepLink
{
    public override void Execute()
    {
        Log.Info("DeepLinkOpenUrl: DeepLinkOpenUrl Execute()");
        RunAfterAgeGate(() => ExternalLinks.OpenPage(Uri.UnescapeDataString(_params.Base ?? "")));
    }
}
