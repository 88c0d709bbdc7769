using Quillmark.Core;

namespace Quillmark.Linking;

/// <summary>Parses deep links of the form <c>scheme://command/base?key=value&amp;key=value</c>.</summary>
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
        int schemeEnd = deepLink.IndexOf("//", StringComparison.Ordinal);
        string withoutScheme = schemeEnd < 0 ? deepLink : deepLink[(schemeEnd + 2)..];
        string[] segments = withoutScheme.Split(_slashSeperators);
        if (!FactoryRegistry.TryGetValue(segments[0], out var factory))
        {
            Log.Error($"Unrecognized DeepLink Command! : {deepLink[..Math.Min(deepLink.Length, MaxLoggedLength)]}");
            return new InvalidDeepLink();
        }
        var link = factory();
        var parameters = new DeepLinksParameters { URL = deepLink, Command = segments[0] };
        if (segments.Length > 1) AddBaseAndParameters(segments[1], parameters);
        link.SetParameters(parameters);
        link.Initialize();
        return link;
    }

    // Parses text such as "base?key=value&key=value".
    static void AddBaseAndParameters(string text, DeepLinksParameters parameters)
    {
        if (!text.Contains('?'))
        {
            parameters.Base = text;
            return;
        }
        string[] parts = text.Split(_paramSeperators);
        parameters.Base = parts[0];
        for (int i = 1; i + 1 < parts.Length; i += 2)
        {
            Log.Info($"Adding Parameter: key[{parts[i]}] value[{parts[i + 1]}]");
            parameters.Add(parts[i], parts[i + 1]);
        }
    }
}
