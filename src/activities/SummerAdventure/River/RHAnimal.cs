namespace Mobbi.SummerAdventure;

/// <summary>Component for an animal that needs a home. The player has to put the animal on a building that is large enough.</summary>
sealed class RHAnimal : RHTottle
{
    /// <summary>Minimum number of bricks in a building that counts as an animal home, including the base plate.</summary>
    public const int BricksPerHome = 6;

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        if (BrickBuilding.Instance.AnchoredKiroBricks.Count >= BricksPerHome) RHSceneController.Instance.Celebrate();
        base.HandleAttachedToPoint(point);
    }
}
