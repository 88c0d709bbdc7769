using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Deeplinks;

/// <summary>Deep link into the app, with its query parameters.</summary>
public interface IDeepLink
{
    IEnumerable<(string Key, string Value)> AllParameters { get; }

    bool TryGetValue(string key, [NotNullWhen(true)] out string? value);
}
