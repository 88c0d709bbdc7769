namespace Mobbi.AnimalNurturing;

/// <summary>
/// Base class for components that use other parts of the house. It remembers the house of its own scene, even when the next one has already
/// been loaded.
/// </summary>
public abstract class HouseComponent : Component
{
    protected SceneController_PETSMenu House => field ??= SceneController_PETSMenu.Instance;
}
