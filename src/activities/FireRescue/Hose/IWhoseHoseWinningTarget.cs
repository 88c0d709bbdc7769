namespace Mobbi.FireRescue;

/// <summary>Hose puzzle target that completes the level when hit by water.</summary>
interface IWhoseHoseWinningTarget
{
    Transform transform { get; }

    SceneObject gameObject { get; }

    /// <summary>Resets the target for a new level.</summary>
    void Init();
}
