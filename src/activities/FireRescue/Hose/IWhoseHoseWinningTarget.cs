namespace Mobbi.FireRescue;

/// <summary>Target of the hose puzzle that completes the level when water hits it.</summary>
interface IWhoseHoseWinningTarget
{
    Transform transform { get; }

    SceneObject gameObject { get; }

    /// <summary>Resets the target for a new level.</summary>
    void Init();
}
