namespace Toybox.Core.Tests;

/// <summary>Test double for a cached object that is created from a name. A test can mark it as destroyed.</summary>
sealed class CachedToy(string name) : IDestroyable
{
    public string Name => name;

    public bool IsAlive { get; set; } = true;
}
