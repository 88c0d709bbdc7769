namespace Mobbi.AnimalNurturing;

/// <summary>
/// Base class for components that access the controller of the pet's house. Caches the controller of its own scene, because the next scene
/// may already be loaded while the component is still running.
/// </summary>
public abstract class HouseComponent : Component
{
    protected SceneController_PETSMenu House => field ??= SceneController_PETSMenu.Instance;
}
