namespace Mobbi.SummerAdventure;

/// <summary>An animal that needs a home. Once it stands on one that is large enough, there is a reason to celebrate.</summary>
sealed class RHAnimal : RHTottle
{
    /// <summary>With the plate.</summary>
    public const int BricksPerHome = 6;

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        if (BrickBuilding.Instance.AnchoredKiroBricks.Count >= BricksPerHome) RHSceneController.Instance.Celebrate();
        base.HandleAttachedToPoint(point);
    }
}
