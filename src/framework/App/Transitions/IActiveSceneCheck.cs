namespace Mobbi;

public interface IActiveSceneCheck
{
    /// <summary>Its sub-scene is the one that is shown.</summary>
    bool IsActiveScene { get; }
}
