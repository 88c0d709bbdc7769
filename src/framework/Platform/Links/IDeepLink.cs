using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Deeplinks;

/// <summary>Query parameters of a deep link.</summary>
public interface IDeepLink
{
    IEnumerable<(string Key, string Value)> AllParameters { get; }

    bool TryGetValue(string key, [NotNullWhen(true)] out string? value);
}
