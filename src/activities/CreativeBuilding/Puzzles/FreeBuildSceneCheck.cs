namespace Mobbi.CreativeBuilding;

/// <summary>Scene check that is always true, because the puzzles have no sub-scenes.</summary>
public class FreeBuildSceneCheck : Component, IActiveSceneCheck
{
    public bool IsActiveScene => true;
}
