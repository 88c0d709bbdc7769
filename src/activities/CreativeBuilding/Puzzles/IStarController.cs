namespace Mobbi;

/// <summary>Shows the stars that a play set gives.</summary>
public interface IStarController
{
    void CollectStar();

    void SetController(IFreeBuildController controller);
}
