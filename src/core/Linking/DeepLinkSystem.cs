using Quillmark.Core;

namespace Quillmark.Linking;

/// <summary>Reads links of the form scheme://command/base?key=value&amp;key=value.</summary>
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
        int scheme = deepLink.IndexOf("//", StringComparison.Ordinal);
        string[] words = deepLink[(scheme < 0 ? 0 : scheme + 2)..].Split(_slashSeperators);
        if (!FactoryRegistry.TryGetValue(words[0], out var factory))
        {
            Log.Error($"Unrecognized DeepLink Command! : {deepLink[..Math.Min(deepLink.Length, MaxLoggedLength)]}");
            return new InvalidDeepLink();
        }
        var link = factory();
        var parameters = new DeepLinksParameters { URL = deepLink, Command = words[0] };
        if (words.Length > 1) ParseBase(words[1], parameters);
        link.SetParameters(parameters);
        link.Initialize();
        return link;
    }

    static void ParseBase(string word, DeepLinksParameters into)
    {
        if (!word.Contains('?'))
        {
            into.Base = word;
            return;
        }
        string[] parts = word.Split(_paramSeperators);
        into.Base = parts[0];
        for (int i = 1; i + 1 < parts.Length; i += 2)
        {
            Log.Info($"Adding Parameter: key[{parts[i]}] value[{parts[i + 1]}]");
            into.Add(parts[i], parts[i + 1]);
        }
    }
}
