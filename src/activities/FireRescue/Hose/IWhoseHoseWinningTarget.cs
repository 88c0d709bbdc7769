namespace Mobbi.FireRescue;

/// <summary>Whoever hits it with water wins.</summary>
interface IWhoseHoseWinningTarget
{
    Transform transform { get; }

    SceneObject gameObject { get; }

    /// <summary>Gets it ready for a new level.</summary>
    void Init();
}
