using Quillmark.AppStoreVersion;
using Quillmark.Configuration.Remote;
using Quillmark.Core;
using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class AppStoreVersionTests
{
    const string Enabled = "Common.App.AppStoreVersion.Enabled";
    const string MinVersion = "Common.App.AppStoreVersion.MinVersion";

    [Fact]
    public void Minimum_version_comes_from_the_remote_configuration()
    {
        World.Start();
        var config = new FakeRemoteConfig();
        ServiceContainer.AddService<IRemoteConfig>(config);
        var service = AppStoreVersion.Instance;
        config.RaiseUpdated();
        Assert.Equal(new(isEnabled: true, AppInfo.Version), service.Properties);

        config.Values[MinVersion] = "5.1.0";
        config.RaiseUpdated();
        Assert.Equal(new(isEnabled: true, "5.1.0"), service.Properties);

        config.Values[Enabled] = false;
        config.Values[MinVersion] = "6.0.0";
        config.RaiseUpdated();
        Assert.Equal(new(isEnabled: false, "5.1.0"), service.Properties);
    }
}
