namespace Mobbi.TrainSetGo;

/// <summary>Fits the colliders that the water jet hits to the train carts.</summary>
static class SprayTarget
{
    const float Width = 3.2f;
    const float Depth = 1.6f;

    // Height of the collider, as a fraction of the height of the cart with its bricks.
    const float HeightFraction = .8f;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>Fits a collider to a train cart and its bricks. Disables the collider if the train has no such cart.</summary>
    public static void FitToCart(BoxCollider target, int cart)
    {
        bool isCartInUse = cart < Train.cartAmount;
        target.IsEnabled = isCartInUse;
        if (!isCartInUse) return;
        var bounds = Train.GetCartBounds(cart);
        target.Transform.Position = Train.MudControllers[cart].Transform.Position with { Y = bounds.Centre.Y };
        target.Size = new(Width, MathF.Round((bounds.Max.Y - bounds.Min.Y) * HeightFraction, 1), Depth);
    }
}
