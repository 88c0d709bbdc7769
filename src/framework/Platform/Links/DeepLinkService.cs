using System.Diagnostics.CodeAnalysis;
using Quillmark.Device;

namespace Quillmark.Deeplinks;

public class DeepLinkService : Component, IDeepLinkService
{
    public event Action<IDeepLink>? OnDeepLink;

    public IDeepLink? Latest { get; private set; }

    protected override void OnStarted()
    {
        IncomingLinks.Arrived += HandleDeepLink;
        if (IncomingLinks.AtLaunch != "") HandleDeepLink(IncomingLinks.AtLaunch);
    }

    protected override void OnDestroyed() => IncomingLinks.Arrived -= HandleDeepLink;

    void HandleDeepLink(string url)
    {
        try
        {
            Log.Info($"[Deeplink] New Deeplink {url}");
            if (!Uri.TryCreate(url, UriKind.Absolute, out var address))
            {
                Log.Warning("[Deeplink] That is no link.");
                return;
            }
            string query = address.Query;
            if (query == "") return;
            var parameters = new Dictionary<string, string>();
            foreach (string piece in query[1..].Split('&'))
                switch (piece.Split('='))
                {
                    case [var key]:
                        parameters.Add(key, "");
                        break;

                    case [var key, var value]:
                        parameters.Add(key, value);
                        break;
                }
            Latest = new DeepLink(parameters);
            Log.Info($"[Deeplink] Sending Deeplink {url}");
            OnDeepLink?.Invoke(new DeepLink(parameters));
        }
        catch (Exception error) { Log.Exception(error); }
    }

    sealed class DeepLink(Dictionary<string, string> parameters) : IDeepLink
    {
        public IEnumerable<(string Key, string Value)> AllParameters => parameters.Select(static entry => (entry.Key, entry.Value));

        public bool TryGetValue(string key, [NotNullWhen(true)] out string? value) => parameters.TryGetValue(key, out value);
    }
}
