namespace Mobbi;

/// <summary>State of the transition to or from a sub-scene.</summary>
public enum SceneChangeState
{
    /// <summary>The sub-scene is off the screen.</summary>
    None = 0,

    /// <summary>The view is moving to the sub-scene.</summary>
    In = 1,

    /// <summary>The transition to the sub-scene is complete, and its game has started.</summary>
    InComplete = 2,

    /// <summary>The view is leaving the sub-scene.</summary>
    Out = 3,
}
