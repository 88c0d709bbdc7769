using System.Diagnostics.CodeAnalysis;

namespace Quillmark.Deeplinks;

/// <summary>What a link says after its question mark.</summary>
public interface IDeepLink
{
    IEnumerable<(string Key, string Value)> AllParameters { get; }

    bool TryGetValue(string key, [NotNullWhen(true)] out string? value);
}
