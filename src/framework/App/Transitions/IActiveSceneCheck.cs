namespace Mobbi;

/// <summary>Tells whether a sub-scene is the active one.</summary>
public interface IActiveSceneCheck
{
    /// <summary>Whether the player is in this sub-scene or moving to it.</summary>
    bool IsActiveScene { get; }
}
