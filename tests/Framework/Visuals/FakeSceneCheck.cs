using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test double of the check for the active scene. Its scene counts as active by default.</summary>
sealed class FakeSceneCheck : Component, IActiveSceneCheck
{
    public bool IsActiveScene { get; set; } = true;
}
