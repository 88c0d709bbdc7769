namespace Mobbi;

/// <summary>State of the transition to or from a sub-scene.</summary>
public enum SceneChangeState
{
    /// <summary>The sub-scene is off-screen.</summary>
    None = 0,

    /// <summary>The view is moving to the sub-scene.</summary>
    In = 1,

    /// <summary>The view has arrived at the sub-scene, and its game has started.</summary>
    InComplete = 2,

    /// <summary>The view is leaving the sub-scene.</summary>
    Out = 3,
}
