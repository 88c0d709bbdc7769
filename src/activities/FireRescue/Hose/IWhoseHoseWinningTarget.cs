namespace Mobbi.FireRescue;

/// <summary>Interface of targets that complete the level of the hose puzzle when water hits them.</summary>
interface IWhoseHoseWinningTarget
{
    Transform transform { get; }

    SceneObject gameObject { get; }

    /// <summary>Resets the target for a new level of the hose puzzle.</summary>
    void Init();
}
