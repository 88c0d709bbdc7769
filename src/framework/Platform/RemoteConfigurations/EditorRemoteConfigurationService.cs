namespace Mobbi.RemoteConfigurations;

/// <summary>Remote configuration service that works offline: all booleans are true, all integers are 0, and all strings are null.</summary>
public class EditorRemoteConfigurationService : RemoteConfigurationService
{
    public override object? GetData(string key)
    {
        Log.Info($"[EditorRemoteConfigurationService::GetData] Key == ({key})");
        if (key.Contains("_bool", StringComparison.Ordinal)) return true;
        return key.Contains("_int", StringComparison.Ordinal) ? 0 : null;
    }
}
