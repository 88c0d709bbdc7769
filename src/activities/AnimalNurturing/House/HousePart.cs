namespace Mobbi.AnimalNurturing;

/// <summary>Whoever has a part in the house knows the others.</summary>
public abstract class HousePart : Component
{
    protected static SceneController_PETSMenu House => SceneController_PETSMenu.Instance;
}
