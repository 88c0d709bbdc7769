namespace Mobbi.AnimalNurturing;

/// <summary>
/// Base class for components that use other parts of the pet's house. Caches the house of its own scene, because the next scene may already
/// be loaded while the component still runs.
/// </summary>
public abstract class HouseComponent : Component
{
    protected SceneController_PETSMenu House => field ??= SceneController_PETSMenu.Instance;
}
