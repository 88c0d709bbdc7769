namespace Mobbi.RemoteConfigurations;

/// <summary>Remote configuration service without a server: all booleans are true, and all integers are 0.</summary>
public class EditorRemoteConfigurationService : RemoteConfigurationService
{
    public override object? GetData(string key)
    {
        Log.Info($"[EditorRemoteConfigurationService::GetData] Key == ({key})");
        if (key.Contains("_bool", StringComparison.Ordinal)) return true;
        return key.Contains("_int", StringComparison.Ordinal) ? 0 : null;
    }
}
