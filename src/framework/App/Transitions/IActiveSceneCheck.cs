namespace Mobbi;

/// <summary>Determines whether a sub-scene is the active one.</summary>
public interface IActiveSceneCheck
{
    /// <summary>Whether the player is in this sub-scene or the view is moving to it.</summary>
    bool IsActiveScene { get; }
}
