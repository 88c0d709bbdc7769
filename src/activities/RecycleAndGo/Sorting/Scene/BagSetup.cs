namespace Mobbi.RecycleAndGo;

/// <summary>Extension method that adds a rubbish bag or a brick for the player to sort.</summary>
static class BagSetup
{
    const float BagSize = 1.35f;

    /// <summary>Z coordinate of the plane in which the player drags bags, in units.</summary>
    const float DragZ = -2.2f;

    /// <summary>Adds a rubbish bag off-screen, or a brick if the number is a multiple of 5.</summary>
    /// <param name="store">Off-screen position where the bag or brick waits while it is not in play.</param>
    public static SO_Bag AddBag(this SubScene scene, int number, Transform store)
    {
        bool isBrick = number % 5 == 0;
        var sceneObject = scene.AddToyRoot($"{(isBrick ? "Brick" : "Bag")} {number}", new(0, -12, 4));
        var look = sceneObject.AddChild("Size", scale: BagSize).AddPart("Look", isBrick ? Brick.Model : RubbishBag.Model);
        sceneObject.AddTouchArea(BagSize * new Vector3(RubbishBag.Width, RubbishBag.Height, RubbishBag.Width),
            new(0, BagSize * RubbishBag.Height / 2, 0));
        return sceneObject.Add<SO_Bag>(bag =>
        {
            bag.isBrick = isBrick;
            bag.onCameraRenderer = look.Require<ModelRenderer>();
            bag.emptyPoint = store;
            bag.holdPosition = HoldPosition.BothHands;
            bag.draggingPlane = new(0, 0, DragZ);
            bag.groundLevel = .05f;
        });
    }
}
