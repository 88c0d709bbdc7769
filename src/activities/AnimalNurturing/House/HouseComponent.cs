namespace Mobbi.AnimalNurturing;

/// <summary>Whoever has a part in the house knows the others. It is his own house, also if the next one stands already.</summary>
public abstract class HouseComponent : Component
{
    protected SceneController_PETSMenu House => field ??= SceneController_PETSMenu.Instance;
}
