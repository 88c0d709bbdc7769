using Quillmark.Core;

namespace Quillmark.Linking;

/// <summary>Parser for deep links of the form <c>scheme://command/base?key=value&amp;key=value</c>.</summary>
public class DeepLinkSystem : Singleton<DeepLinkSystem>, IDeepLinkSystem
{
    const int MaxLoggedLength = 200;

    static readonly char[] _slashSeperators = ['/'];
    static readonly char[] _paramSeperators = ['?', '&', '='];

    readonly Dictionary<string, Func<DeepLink>> FactoryRegistry = new()
    {
        ["showproduct"] = () => new DeepLinkAppstore(),
        ["opengatedurl"] = () => new DeepLinkOpenUrl(),
    };

    public virtual bool RegisterDeepLinkActivator(string key, Func<DeepLink> factory)
    {
        if (FactoryRegistry.TryAdd(key, factory)) return true;
        Log.Error($"Key: [{key}] already exists!");
        return false;
    }

    public virtual bool ReplaceDeepLinkActivator(string key, Func<DeepLink> factory)
    {
        if (!FactoryRegistry.ContainsKey(key))
        {
            Log.Error($"Cannot Remove key[{key}] as it does not exist!");
            return false;
        }
        FactoryRegistry[key] = factory;
        return true;
    }

    public virtual DeepLink Parse(string deepLink)
    {
        Log.Info($"Parsing DeepLink format : {deepLink}");
        string[] words = RemoveScheme(deepLink).Split(_slashSeperators);
        string command = words[0];
        if (!FactoryRegistry.TryGetValue(command, out var createLink))
        {
            Log.Error($"Unrecognized DeepLink Command! : {deepLink[..Math.Min(deepLink.Length, MaxLoggedLength)]}");
            return new InvalidDeepLink();
        }
        var parameters = new DeepLinksParameters { URL = deepLink, Command = command };
        if (words.Length > 1) ReadBaseAndParameters(words[1], parameters);
        var link = createLink();
        link.SetParameters(parameters);
        link.Initialize();
        return link;
    }

    static string RemoveScheme(string deepLink)
    {
        const string Separator = "//";
        int schemeEnd = deepLink.IndexOf(Separator, StringComparison.Ordinal);
        return schemeEnd < 0 ? deepLink : deepLink[(schemeEnd + Separator.Length)..];
    }

    // Reads text such as "base?key=value&key=value". A key at the end that has no value is ignored.
    static void ReadBaseAndParameters(string text, DeepLinksParameters parameters)
    {
        string[] parts = text.Contains('?') ? text.Split(_paramSeperators) : [text];
        parameters.Base = parts[0];
        foreach (string[] pair in parts.Skip(1).Chunk(2))
        {
            if (pair is not [var key, var value]) continue;
            Log.Info($"Adding Parameter: key[{key}] value[{value}]");
            parameters.Add(key, value);
        }
    }
}
