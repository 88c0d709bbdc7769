namespace Mobbi.Treehouse;

/// <summary>Creates the umbrella that the dreaming kid flies home with. It is kept in a golden box on the top floor of the tree.</summary>
sealed class DreamUmbrella(DreamScene scene)
{
    /// <summary>Adds the umbrella and its box to a dream tree.</summary>
    /// <param name="side">Side of the tree for the box: 1 for right, -1 for left.</param>
    public void AddTo(DRTR_Tree dreamTree, float side)
    {
        var top = dreamTree.Top;
        float x = side * 3;
        Vector3 insideBox = new(x, .15f, FloorConnector.InsideZ);
        var box = scene.AddToySizedObject("Golden box", new(x, 0, FloorConnector.BoxZ), top.Object);
        box.AddRenderer(DreamModels.CreatePortal(new(0xFFC83D)));
        dreamTree.umbrellaDoor = DreamDoors.AddPortalDoor(box, "Golden door", new(0xFFE48A), side);
        dreamTree.umbrellaHome = scene.AddMarkerTo("Umbrella attach point", insideBox, top.Transform).Add<AttachPoint>();
        dreamTree.umbrellaEmergePoint = scene.AddMarkerTo("Umbrella reveal point", new(x, .55f, -.25f), top.Transform).Add<AttachPoint>();
        dreamTree.umbrellaDestination = scene.AddMarkerTo("Umbrella exit", new(-side * 2, 6.5f, -1), top.Transform);
        var umbrella = AddUmbrellaProp(top, insideBox);
        dreamTree.umbrella = umbrella;
        dreamTree.umbrellaHome.attachedItem = umbrella;
        umbrella.Object.IsActive = false;
        // The sparkles are in front of the umbrella, which would hide them otherwise.
        dreamTree.umbrellaSparkles =
            scene.AddParticleBurst(ParticleEffect.Sparkles, new(0, 1.4f, 1.5f), umbrella.Transform, seconds: 1.5f);
    }

    BaseProp AddUmbrellaProp(TreeBlock floor, Vector3 position)
    {
        var umbrella = scene.AddToy(Toy.Umbrella(new(0xF2557D), Palette.Milk), position, floor.Object, scale: 1.35f);
        umbrella.AddTouchArea(new Vector3(2, 2.4f, 1.4f), new(0, 1.2f, 0));
        return umbrella.Add<BaseProp>(prop =>
        {
            prop.holdPosition = HoldPosition.RightHand;
            prop.draggingPlane = new(0, 0, -.25f);
        });
    }
}
