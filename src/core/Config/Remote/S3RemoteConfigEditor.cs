using Quillmark.Utils;

namespace Quillmark.Configuration.Remote;

/// <summary>Remote configuration client for development, which also reloads the cached file on disk whenever it is edited.</summary>
public sealed class S3RemoteConfigEditor : S3RemoteConfig
{
    /// <summary>Sample remote configuration file.</summary>
    public const string SampleXml = """
        <?xml version="1.0" encoding="UTF-8"?>
        <AppRemoteConfig>
          <ConfigVars>
            <ConfigVar Name="SampleVar" Value="SampleValue" OverrideIfUserSet="True" />
            <ConfigVar Name="Common.killswitch.Application.Enabled" Value="true" OverrideIfUserSet="True" />
            <ConfigVar Name="Common.killswitch.Application.VersionUpdate" Value="5.1.0" OverrideIfUserSet="5.0.0" />
          </ConfigVars>
        </AppRemoteConfig>
        """;

    static readonly Wait fileCheckWait = Wait.Seconds(2);

    DateTime lastModifiedTime;

    protected override void OnCreated()
    {
        base.OnCreated();
        RunCoroutine(WatchFile());
    }

    IEnumerator<Wait> WatchFile()
    {
        yield return Wait.Until(() => IsReady);
        lastModifiedTime = File.GetLastWriteTimeUtc(remoteConfigPath);
        while (true)
        {
            yield return fileCheckWait;
            yield return Wait.For(RunCoroutine(ReloadIfChanged()));
        }
    }

    IEnumerator<Wait> ReloadIfChanged()
    {
        DateTime modifiedTime = default;
        yield return Wait.For(ThreadWrapper.CreateThread(() => modifiedTime = File.GetLastWriteTimeUtc(remoteConfigPath)));
        if (modifiedTime <= lastModifiedTime) yield break;
        lastModifiedTime = modifiedTime;
        Log.Error("[RemoteConfig] Local remote config file changed, reloading...");
        yield return Wait.For(RunCoroutine(ReadFromDisk()));
    }
}
