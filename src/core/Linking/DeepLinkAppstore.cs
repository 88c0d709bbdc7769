using Quillmark.AppStore;
using Quillmark.Core;

namespace Quillmark.Linking;

/// <summary>Deep link command that opens another app's page in the app store, behind an age gate.</summary>
public sealed class DeepLinkAppstore : DeepLink
{
    public override void Execute()
    {
        Log.Info("DeepLinkAppstore: DeepLinkAppstore Execute()");
        RunAfterAgeGate(() =>
            ServiceContainer.GetService<IAppStoreHandler>()?.OnOpenAppInStore(_params.Base ?? "", forceOverrideController: true));
    }
}
