namespace Toybox.Core.Tests;

/// <summary>Test helper for the local cache file of the remote configuration.</summary>
static class RemoteConfigFile
{
    public static string Path => System.IO.Path.Combine(Files.DataFolder, "app.remoteconfig.xml");

    /// <summary>Returns the content of a configuration file with the given values.</summary>
    public static string Create(params (string Name, string Value)[] values)
    {
        var elements = values.Select(static value => $"<ConfigVar Name='{value.Name}' Value='{value.Value}'/>");
        return $"<AppRemoteConfig><ConfigVars>{string.Concat(elements)}</ConfigVars></AppRemoteConfig>";
    }
}
