using Quillmark.Configuration.Remote;
using Quillmark.Core;
using Quillmark.Device;

namespace Quillmark.AppStoreVersion;

/// <summary>Reads the minimum supported app version from the remote configuration.</summary>
public class AppStoreVersion : Singleton<AppStoreVersion>, IAppStoreVersionService
{
    const string _sKey_AppStoreVersionServiceEnabled = "Common.App.AppStoreVersion.Enabled";
    const string _sKey_AppStoreVersionMinVersion = "Common.App.AppStoreVersion.MinVersion";

    AppStoreVersionProperties properties = new(isEnabled: false, "");

    internal AppStoreVersionProperties Properties => properties;

    /// <summary>Logs the minimum supported app version. Always returns true, whatever version is installed.</summary>
    public virtual bool NeedsUpdate()
    {
        AppStoreVersionWrapper.NeedsUpdate(properties.minVersion);
        return true;
    }

    protected override void OnInitialize()
    {
        if (ServiceContainer.GetService<IRemoteConfig>() is { } config)
            config.RemoteConfigUpdatedEvent += OnRemoteConfigReady;
    }

    void OnRemoteConfigReady(IRemoteConfig remoteConfigSvc)
    {
        properties.isEnabled = !remoteConfigSvc.TryGetValue(_sKey_AppStoreVersionServiceEnabled, out bool isEnabled) || isEnabled;
        if (!properties.isEnabled) return;
        remoteConfigSvc.TryGetValue(_sKey_AppStoreVersionMinVersion, out string? version);
        properties.minVersion = version ?? AppInfo.Version;
    }
}
