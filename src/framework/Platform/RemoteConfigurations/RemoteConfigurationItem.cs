namespace Mobbi.RemoteConfigurations;

/// <summary>Key and value of a setting in the remote configuration.</summary>
public class RemoteConfigurationItem(string key, object? data)
{
    public string Key { get; set; } = key;

    public object? Data { get; set; } = data;
}
