namespace Mobbi.CreativeBuilding;

/// <summary>Always reports the scene as active, because the brick puzzles have no sub-scenes.</summary>
public class FreeBuildSceneCheck : Component, IActiveSceneCheck
{
    public bool IsActiveScene => true;
}
