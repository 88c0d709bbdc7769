using Quillmark.AppStore;
using Quillmark.Core;

namespace Quillmark.Linking;

/// <summary>Shows another app in the store.</summary>
public sealed class DeepLinkAppstore : DeepLink
{
    public override void Execute()
    {
        Log.Info("DeepLinkAppstore: DeepLinkAppstore Execute()");
        RunAfterAgeGate(() => ServiceContainer.GetService<IAppStoreHandler>()?.OnOpenAppInStore(_params.Base ?? "", true));
    }
}
