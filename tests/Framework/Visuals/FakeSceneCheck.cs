using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test double for the active scene check. The scene counts as active by default.</summary>
sealed class FakeSceneCheck : Component, IActiveSceneCheck
{
    public bool IsActiveScene { get; set; } = true;
}
