using Quillmark.AgeGate;
using Quillmark.AppStore;
using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Linking;

namespace Toybox.Core.Tests;

/// <summary>Test fixture with the services that handle deep links, and a test double for the age gate.</summary>
sealed class LinkServices
{
    /// <summary>URLs of the web pages that were opened.</summary>
    public readonly List<string> opened = [];

    public LinkServices()
    {
        World.Start();
        Assets.Register("Data/Config/AppConfig",
            () => "<Configuration><Meta Key='App.StorePage' Value='https://store.example/app?id='/></Configuration>");
        ServiceContainer.AddService<IConfigurationService>(ConfigurationService.Instance);
        ServiceContainer.AddService<IAgeGateService>(Gate);
        AppStoreHandlerFactory.ConstructService("AppStoreHandler");
        DeepLinkSystemFactory.ConstructService("DeepLinkSystem");
        ExternalLinks.Opening += opened.Add;
    }

    public FakeAgeGate Gate { get; } = new();
}
