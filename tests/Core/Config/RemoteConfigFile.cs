namespace Toybox.Core.Tests;

/// <summary>Local copy of the remote configuration, which tests can create.</summary>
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
