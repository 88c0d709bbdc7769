namespace Mobbi.RemoteConfigurations;

/// <summary>Setting in the remote configuration, as a key-value pair.</summary>
public class RemoteConfigurationItem(string key, object? data)
{
    public string Key { get; set; } = key;

    public object? Data { get; set; } = data;
}
