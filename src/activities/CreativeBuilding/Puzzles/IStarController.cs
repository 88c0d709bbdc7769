namespace Mobbi;

/// <summary>Shows the stars that the player earns for finished brick models.</summary>
public interface IStarController
{
    /// <summary>Awards a star for a finished model, with an animation.</summary>
    void CollectStar();

    /// <summary>Sets the controller that plays the sounds of the stars.</summary>
    void SetController(IFreeBuildController controller);
}
