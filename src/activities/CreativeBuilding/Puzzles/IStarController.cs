namespace Mobbi;

/// <summary>Interface of components that show the stars that the player earns by building models.</summary>
public interface IStarController
{
    /// <summary>Adds a star for a finished model, and shows how the player receives it.</summary>
    void CollectStar();

    /// <summary>Sets the controller that plays the sounds of the stars.</summary>
    void SetController(IFreeBuildController controller);
}
