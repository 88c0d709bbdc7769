using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test double that decides whether its scene counts as the active one, which is the default.</summary>
sealed class FakeSceneCheck : Component, IActiveSceneCheck
{
    public bool IsActiveScene { get; set; } = true;
}
