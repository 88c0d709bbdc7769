namespace Mobbi.SummerAdventure;

/// <summary>Animal at the river that needs a home. The player wins by placing it on a building with enough bricks.</summary>
sealed class RHAnimal : RHTottle
{
    /// <summary>Minimum number of bricks for a building to count as a home, including the base plate.</summary>
    public const int BricksPerHome = 6;

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        if (BrickBuilding.Instance.AnchoredKiroBricks.Count >= BricksPerHome) RHSceneController.Instance.Celebrate();
        base.HandleAttachedToPoint(point);
    }
}
