namespace Mobbi.RemoteConfigurations;

/// <summary>Asks no server: every switch is on, every number 0.</summary>
public class EditorRemoteConfigurationService : RemoteConfigurationService
{
    public override object? GetData(string key)
    {
        Log.Info($"[EditorRemoteConfigurationService::GetData] Key == ({key})");
        return key.Contains("_bool", StringComparison.Ordinal) ? true : key.Contains("_int", StringComparison.Ordinal) ? 0 : null;
    }
}
