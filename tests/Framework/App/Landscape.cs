namespace Toybox.Framework.Tests;

/// <summary>Arrangement of the sub-scenes of a test activity.</summary>
public enum Landscape
{
    /// <summary>Each sub-scene has a landscape and a camera of its own.</summary>
    Separate,

    /// <summary>The sub-scenes stand side by side in one landscape, with a single camera.</summary>
    Shared,
}
