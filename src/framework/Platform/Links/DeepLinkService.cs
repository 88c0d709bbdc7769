using System.Diagnostics.CodeAnalysis;
using Quillmark.Device;

namespace Quillmark.Deeplinks;

/// <summary>Parses the deep links that the app receives, and publishes their query parameters.</summary>
public class DeepLinkService : Component, IDeepLinkService
{
    public event Action<IDeepLink>? OnDeepLink;

    public IDeepLink? Latest { get; private set; }

    protected override void OnStarted()
    {
        DeepLinks.Received += HandleDeepLink;
        if (DeepLinks.LaunchLink != "") HandleDeepLink(DeepLinks.LaunchLink);
    }

    protected override void OnDestroyed() => DeepLinks.Received -= HandleDeepLink;

    void HandleDeepLink(string url)
    {
        Log.Info($"[Deeplink] New Deeplink {url}");
        if (Parse(url) is not { } link) return;
        Latest = link;
        Log.Info($"[Deeplink] Sending Deeplink {url}");
        Raise(OnDeepLink, link);
    }

    /// <summary>Parses a deep link. Returns null if the URL is invalid or has no query parameters.</summary>
    static DeepLink? Parse(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var uri))
        {
            Log.Warning("[Deeplink] That is no link.");
            return null;
        }
        if (uri.Query == "") return null;
        try { return new(ParseParameters(uri.Query[1..])); }
        catch (ArgumentException error)
        {
            Log.Exception(error);
            return null;
        }
    }

    /// <summary>Parses the query string of a deep link into keys and values.</summary>
    /// <exception cref="ArgumentException">A parameter occurs twice.</exception>
    static Dictionary<string, string> ParseParameters(string query)
    {
        var parameters = new Dictionary<string, string>();
        foreach (string parameter in query.Split('&'))
            switch (parameter.Split('='))
            {
                case [var key]:
                    parameters.Add(key, "");
                    break;

                case [var key, var value]:
                    parameters.Add(key, value);
                    break;
            }
        return parameters;
    }

    sealed class DeepLink(Dictionary<string, string> parameters) : IDeepLink
    {
        public IEnumerable<(string Key, string Value)> AllParameters => parameters.Select(static entry => (entry.Key, entry.Value));

        public bool TryGetValue(string key, [NotNullWhen(true)] out string? value) => parameters.TryGetValue(key, out value);
    }
}
