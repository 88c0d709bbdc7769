namespace Mobbi.RemoteConfigurations;

public class RemoteConfigurationItem(string key, object? data)
{
    public string Key { get; set; } = key;

    public object? Data { get; set; } = data;
}
