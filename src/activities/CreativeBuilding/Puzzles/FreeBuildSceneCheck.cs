namespace Mobbi.CreativeBuilding;

/// <summary>The play set is one scene: whoever asks whether the child is here is told so.</summary>
public class FreeBuildSceneCheck : Component, IActiveSceneCheck
{
    public bool IsActiveScene => true;
}
